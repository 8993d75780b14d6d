#!/usr/bin/env node
// Writes the word lists of the Thai and Chinese fonts. They contain the words of all texts, because lines may only end between words.
// Run the script after changing Thai or Chinese texts. It needs two packages, which
// "npm install --prefix FOLDER @node-rs/jieba opencc-js" installs:
//
//     tools/art/words.mjs FOLDER
import { createHash } from 'node:crypto';
import fs from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

// Words that would otherwise be split, in Thai and simplified Chinese. If a line ends within a word, add the word here and run the script again.
const thai = `
  กระดูก กรุ๋งกริ๋ง กองหน้า กองหลัง กองไฟ กิลด์ ของรางวัล คราเคน คริติคอล คัปเค้ก คู่แข่ง ช่วยเหลือ ซินเนอร์จี้ ซิสเตอร์ ซีซัน ดันเจี้ยน ดาเมจ
  ตอไม้ ตัวเด่น ตัวเอง ทองเหลือง ที่สาม ทุกรอบ นับผล นิดเดียว น้ำแข็ง บททดสอบ บนกระดาน บรรทัด บาดเจ็บ ประกายไฟ ปลาไหล ปะชุน ปิดผนึก ผจญภัย พริกไทย
  พลังชีวิต พลังเวท พลังโจมตี พวกพ้อง พวกเขา พวกเรา พ่อค้าเร่ พ่ะย่ะค่ะ ภัณฑารักษ์ ภาคภูมิ มอนสเตอร์ มอส มะเขือเทศ มาทวง มานา มานาน ยังไง ยั่วยุ
  ยามราตรี ยืนหยัด ย่องเบา ราชสำนัก ร้านค้า รีเซ็ต รุ่งสาง รุ่งเช้า รูน ลงกระดาน ลูกเรือ ลูกแก้ว วัตถุโบราณ วิปครีม สติกเกอร์ สปอร์ สร้าง สเก็ต หน้าไม้
  หายไป ห้องใต้ดิน อย่างน้อย อีกตัว ออฟไลน์ อีพิก อ่อนโยน เข้าสู่ระบบ เครือข่าย เครื่องประดับ เครื่องเทศ เครื่องแบบ เช็กชื่อ เดินทาง เดียวดาย เบอร์รี่
  เปลี่ยนใจ เมษา เมาท์ เมื่อไร เรด เลเวล เล็กน้อย เล่นแร่แปรธาตุ เสริม เสริมสกิล เสียหาย เอ่ยปาก แกะสลัก แข็งแรง แชต แช่แข็ง โคมกระดาษ โคมไฟ
  ไอน้ำ ไอเดีย ไอเทม`;
const chinese = '守护兽 备战席 月卡 掷骰 技能强化 可选 帧率 暱称 字元 弄丢 弄坏 上色 纸灯笼 最大生命 秒内 敌人间';

// Thai words that stay with the next word, such as "of" and "not", or with the previous word, such as "this".
const beforeWord = /(?<=^|\|)(การ|ความ|ผู้|นัก|ไม่|ของ|ที่)\|(?=\p{Script=Thai})/gu;
const afterWord = /(?<=\p{Script=Thai})\|(ละ|นี้|ไหม)(?=\||$)/gu;

const assets = path.join(path.dirname(fileURLToPath(import.meta.url)), '../../content/Assets');
const load = createRequire(path.resolve(process.argv[2], 'node_modules') + '/');
const jieba = load('@node-rs/jieba').Jieba.withDict(load('@node-rs/jieba/dict').dict);
const simplify = load('opencc-js').Converter({ from: 't', to: 'cn' });
const segmenter = new Intl.Segmenter('th', { granularity: 'word' });
const cutThai = text => Array.from(segmenter.segment(text), word => word.segment);
const cutChinese = text => jieba.cut(text, true);

const [head, ...rows] = fs.readFileSync(path.join(assets, 'DesignData/CSV/TextData.csv'), 'utf8').split('\n').map(line => line.split('|'));
write('NotoSansThai-SemiBold', 'TH', thai, cutThai);
write('NotoSansSC-Bold', 'CN_S', chinese, cutChinese);
write('NotoSansTC-Bold', 'CN_T', chinese, cutChinese, simplify);

function write(font, language, terms, cut, convert = text => text) {
  const texts = rows.map(row => row[head.indexOf(language)] ?? '');
  const names = texts.filter((_, i) => /^((Character|Pet)_\d\d?_Name|Nickname_\d+)$/.test(rows[i][0])).map(convert);
  const known = [...terms.trim().split(/\s+/), ...names].sort((a, b) => b.length - a.length);
  // If a Thai mark or a silent letter follows, the text contains a longer word.
  const pattern = new RegExp(`(${known.join('|')})(?!\\p{M}|.\u0E4C)`, 'u');
  const words = new Set();
  for (const text of texts) {
    const parts = convert(text).split(pattern).flatMap((part, i) => i % 2 ? part : cut(part));
    let start = 0;
    for (const word of parts.join('|').replace(beforeWord, '$1').replace(afterWord, '$1').split('|')) {
      if (known.includes(word) || /^[\p{Script=Thai}\p{Script=Han}]{2,}$/u.test(word)) words.add(text.slice(start, start + word.length));
      start += word.length;
    }
  }
  // The first line contains a checksum of the letters, so that the content check notices if the texts have changed since. To the game, the line is a
  // word that no text contains.
  const letters = [...new Set(texts.join('\n').match(/[\u0E00-\u0E7F\u4E00-\u9FFF]+/g))].sort().join('\n');
  const checksum = createHash('sha256').update(letters).digest('hex').slice(0, 16);
  fs.writeFileSync(path.join(assets, `Resources_moved/Object/Fonts/${font} SDF.txt`), [`# ${checksum}`, ...[...words].sort()].join('\n') + '\n');
  console.log(`${font}: ${words.size} words`);
}
