namespace Toybox.Synth;

/// <summary>Vowel for speech synthesis, with formants for men, women and children as measured by Peterson and Barney (1952).</summary>
readonly record struct Vowel(char Letter, Formants Man, Formants Woman, Formants Child)
{
    static readonly Vowel[] all =
    [
        new('i', new(270, 2290, 3010), new(310, 2790, 3310), new(370, 3200, 3730)), // see
        new('I', new(390, 1990, 2550), new(430, 2480, 3070), new(530, 2730, 3600)), // sit
        new('e', new(530, 1840, 2480), new(610, 2330, 2990), new(690, 2610, 3570)), // yes
        new('A', new(660, 1720, 2410), new(860, 2050, 2850), new(1010, 2320, 3320)), // cat
        new('a', new(730, 1090, 2440), new(850, 1220, 2810), new(1030, 1370, 3170)), // father
        new('o', new(570, 840, 2410), new(590, 920, 2710), new(680, 1060, 3180)), // all
        new('U', new(440, 1020, 2240), new(470, 1160, 2680), new(560, 1410, 3310)), // good
        new('u', new(300, 870, 2240), new(370, 950, 2670), new(430, 1170, 3260)), // food
        new('@', new(640, 1190, 2390), new(760, 1400, 2780), new(850, 1590, 3360)), // cup
        new('R', new(490, 1350, 1690), new(500, 1640, 1960), new(560, 1820, 2160)), // bird
    ];

    public static bool IsVowel(char letter) => all.Any(vowel => vowel.Letter == letter);

    /// <summary>Returns the formants of a vowel for a speaker of the given age.</summary>
    /// <param name="age">0 for a man, 1 for a woman, 2 for a child of about ten. Values in between are interpolated; slightly higher or
    /// lower ones work too.</param>
    public static Formants GetFormants(char letter, double age)
    {
        var vowel = all.First(vowel => vowel.Letter == letter);
        bool isAdult = age < 1;
        var from = isAdult ? vowel.Man : vowel.Woman;
        var to = isAdult ? vowel.Woman : vowel.Child;
        double t = isAdult ? age : age - 1;
        return new(Interpolate(from.First, to.First), Interpolate(from.Second, to.Second), Interpolate(from.Third, to.Third));

        double Interpolate(double start, double end) => start * Math.Pow(end / start, t);
    }
}
