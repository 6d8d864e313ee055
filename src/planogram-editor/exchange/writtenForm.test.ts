import { expect, test } from 'vitest';
import { planogramHeaderDocument } from './headerDocuments';
import { parsePlanogramXml } from './readPlanogram';
import { serializePlanogramXml } from './writePlanogram';

// Other programs read these documents. Our reader and writer share their tables: only a literal text shows a change.

const inOneLine = (text: string) => text.replace(/\n\s*/g, '');

const info = {
  dtbId: 3,
  smtplUid: 12,
  status: 2,
  title: 'Thés & cafés',
  mode: 1,
  smtptUid: 5,
  cmrUid: 1001,
  slfUid: 4,
  updateDate: '2026-03-14 09:05:00',
};

const content = inOneLine(`<?xml version="1.0" encoding="UTF-8" standalone="yes"?>
<planogram>
  <infos>
    <field name="SMTPL_STATUS" type="0" value="2"/>
    <field name="SMTPT_UID" type="0" value="5"/>
    <field name="SMTPL_NAME" type="9" value="Thés &amp; cafés"/>
    <field name="SMTPL_MODE" type="0" value="1"/>
    <field name="CMR_UID" type="1" value="1001"/>
    <field name="SLF_UID" type="1" value="4"/>
  </infos>
  <element type="0" name="background" uid="b">
    <element type="5" name="gondola" uid="g">
      <record>
        <field name="Id unique" type="9" value="g"/>
        <field name="Id unique parent" type="9" value="b"/>
        <field name="Identifiant" type="9" value="GON"/>
        <field name="Libellé" type="9" value="Gondole"/>
        <field name="X / parent" type="1" value="100"/>
        <field name="X" type="1" value="101"/>
        <field name="Y / parent" type="1" value="2"/>
        <field name="Y" type="1" value="6"/>
        <field name="Hauteur position" type="1" value="2000"/>
        <field name="Largeur position" type="1" value="1000"/>
        <field name="Largeur fond" type="1" value="1000"/>
        <field name="Largeur base" type="1" value="1000"/>
        <field name="Profondeur position" type="1" value="500"/>
        <field name="Hauteur base" type="1" value="110"/>
        <field name="Couleur fond" type="3" value="1,2,3,255"/>
        <field name="Couleur cadre" type="3" value="4,5,6,255"/>
        <field name="Couleur base" type="3" value="7,8,9,255"/>
        <field name="Nombre1" type="1" value="12"/>
        <field name="Type" type="0" value="5"/>
        <field name="Type parent" type="0" value="0"/>
      </record>
      <element type="7" name="shelf" uid="s">
        <record>
          <field name="Id unique" type="9" value="s"/>
          <field name="Id unique parent" type="9" value="g"/>
          <field name="X / parent" type="1" value="5"/>
          <field name="X" type="1" value="105"/>
          <field name="Y / parent" type="1" value="120"/>
          <field name="Y" type="1" value="126"/>
          <field name="Hauteur position" type="1" value="30"/>
          <field name="Largeur position" type="1" value="990"/>
          <field name="Largeur" type="1" value="990"/>
          <field name="Profondeur position" type="1" value="480"/>
          <field name="Hauteur merch." type="1" value="420"/>
          <field name="Couleur fond" type="3" value="10,11,12,255"/>
          <field name="Couleur cadre" type="3" value="13,14,15,255"/>
          <field name="Type" type="0" value="7"/>
          <field name="Type parent" type="0" value="5"/>
        </record>
        <element type="13" name="mass" uid="m">
          <record>
            <field name="Id unique" type="9" value="m"/>
            <field name="Id unique parent" type="9" value="s"/>
            <field name="X / parent" type="1" value="10"/>
            <field name="X" type="1" value="115"/>
            <field name="Y / parent" type="1" value="30"/>
            <field name="Y" type="1" value="156"/>
            <field name="Hauteur position" type="1" value="400"/>
            <field name="Largeur position" type="1" value="250.5"/>
            <field name="Largeur" type="1" value="250.5"/>
            <field name="Profondeur position" type="1" value="450"/>
            <field name="Identifiant" type="9" value="F1"/>
            <field name="Libellé" type="9" value="Sablés"/>
            <field name="Couleur fond" type="3" value="16,17,18,255"/>
            <field name="Identifiant Niveau 1" type="9" value="N1"/>
            <field name="Libellé Niveau 1" type="9" value="Niveau 1"/>
            <field name="Couleur Niveau 1" type="3" value="101,0,0,255"/>
            <field name="Identifiant Niveau 2" type="9" value="N2"/>
            <field name="Libellé Niveau 2" type="9" value="Niveau 2"/>
            <field name="Couleur Niveau 2" type="3" value="202,0,0,255"/>
            <field name="Identifiant Niveau 3" type="9" value="N3"/>
            <field name="Libellé Niveau 3" type="9" value="Niveau 3"/>
            <field name="Couleur Niveau 3" type="3" value="203,0,0,255"/>
            <field name="Type" type="0" value="13"/>
            <field name="Type parent" type="0" value="7"/>
          </record>
        </element>
      </element>
    </element>
  </element>
</planogram>`);

test('a planogram is read from, and written as, the text that the server keeps', () => {
  const planogram = parsePlanogramXml(new DOMParser().parseFromString(content, 'text/xml'), info);
  expect(planogram.furnitures.g).toMatchObject({
    x: 100,
    xAbs: 101,
    height: 2000,
    width: 1000,
    depth: 500,
    baseHeight: 110,
  });
  expect(planogram.shelves.s).toMatchObject({ y: 120, yAbs: 126, height: 30, merchandisingHeight: 420 });
  expect(planogram.masses.m).toMatchObject({ familyCode: 'F1', width: 250.5, color: { red: 16, green: 17, blue: 18 } });
  expect(serializePlanogramXml(planogram).join('')).toBe(content);
});

test('the header of a planogram is written member by member, with the thumbnail last', () => {
  expect(planogramHeaderDocument(info, { mimeType: 'image/jpeg', base64: 'AAEC' })).toBe(
    inOneLine(`<?xml version="1.0" encoding="UTF-8" standalone="yes"?>
      <resource rel="planogram2" href="/planogram2/3,12">
        <id>planogram2,3,12</id>
        <id-resource>3,12</id-resource>
        <dtb-id>3</dtb-id>
        <smtpl-uid>12</smtpl-uid>
        <name>Thés &amp; cafés</name>
        <slf-uid>4</slf-uid>
        <cmr-uid>1001</cmr-uid>
        <smtpt-uid>5</smtpt-uid>
        <update-date>2026-03-14 09:05:00</update-date>
        <mode>1</mode>
        <status>2</status>
        <thumbnail mimetype="image/jpeg" encoding="base64">AAEC</thumbnail>
      </resource>`),
  );
});
