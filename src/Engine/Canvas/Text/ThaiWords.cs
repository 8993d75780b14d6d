namespace Engine.UI;

/// <summary>Words with a syllable inside that looks like the beginning of a word: a line may end before them, but not there.</summary>
internal static class ThaiWords
{
    private static readonly string[] Words =
    [
        "ฮีโร่", "อัญเชิญ", "เลเวล", "เซิร์ฟเวอร์", "พงไพร", "อะไร", "ลูกเต๋า", "กุญแจ", "สำเร็จ", "หายใจ", "ทะเล",
        "คะแนน", "ตั้งแต่", "ตำแหน่ง", "แม้แต่", "แข็งแกร่ง", "เซอร์ไพรส์", "ต้นไม้", "กระเป๋า", "รีเซ็ต",
        "ดาวน์โหลด", "นโยบาย", "โปรไฟล์", "เอฟเฟกต์", "ทองแดง", "โอเอซิส", "กระโดด", "เซเบิล", "อ่อนแอ", "ระเบิด",
        "ระเบียบ", "บุกเบิก", "ขอโทษ", "แอปเปิล", "บันได", "ยกเลิก", "ดำเนิน", "ซ่อมแซม", "สโตร์", "อัปเดต", "ตัวเลข",
        "โปรแกรม", "พิเศษ", "กาแฟ", "บุฟเฟต์", "ขโมย", "ตะเกียง", "ถูกใจ", "อัตโนมัติ", "อย่างไร", "อดิเรก", "เติบโต",
        "ปฏิเสธ", "ประโยชน์", "สไตล์", "ตั้งใจ", "สังเกต", "ภูเขา", "บลูเบอร์รี", "หัวเราะ", "ทำไม", "กระเรียน",
        "กองไฟ", "น้ำแข็ง", "ลูกแก้ว", "รองเท้า", "หน้าไม้", "เครื่องแบบ", "เมื่อไร", "ปลาไหล", "ประกายไฟ", "ตัวเอง", "ตอไม้",
        "ยกเว้น", "ไวโอเล็ต", "ถุงเท้า", "กางเกง", "มะเขือ", "ช็อกโกแลต", "เสียใจ", "ร้องไห้", "ใจเย็น", "ปลุกใจ", "ผู้เล่น",
        "ดันเจี้ยน", "แชปเตอร์", "ซินเนอร์จี้", "ช่วยเหลือ", "บาดเจ็บ", "แช่แข็ง", "น้ำค้างแข็ง", "แข็งแรง", "คู่แข่ง",
        "ลูกเรือ", "ย่องเบา", "ไอเทม", "ไอเดีย", "สติกเกอร์", "สเก็ต", "ซิสเตอร์", "อ็อตโต", "อ็อกโก", "ลินเน็ต",
        "เวสเปอร์", "มาร์โล", "อ่อนโยน", "ทองเหลือง", "ยังไง", "ละเอียด", "พริกไทย", "ขวัญใจ", "เครื่องเทศ", "รุ่งเช้า",
        "นิดเดียว", "โซเซ",
    ];

    /// <summary>Whether a line may end before the sign at that place; none for what is no part of such a word.</summary>
    public static bool? MayBreak(List<Sign> signs, int index)
    {
        foreach (var word in Words)
            for (var i = 0; i < word.Length && i <= index; i++)
                if (word[i] == signs[index].Character && Stands(word, signs, index - i)) return i == 0;
        return null;
    }

    private static bool Stands(string word, List<Sign> signs, int start)
    {
        if (start + word.Length > signs.Count) return false;
        for (var i = 0; i < word.Length; i++)
            if (signs[start + i].Character != word[i]) return false;
        return true;
    }
}
