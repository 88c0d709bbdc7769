namespace Toybox.Synth;

/// <summary>
/// Vowel of a synthetic voice: the first three formants in hertz, as measured for men, women and children by Peterson and Barney (1952).
/// </summary>
readonly record struct Vowel(char Letter, (int First, int Second, int Third) Man, (int First, int Second, int Third) Woman,
    (int First, int Second, int Third) Child)
{
    static readonly Vowel[] all =
    [
        new('i', (270, 2290, 3010), (310, 2790, 3310), (370, 3200, 3730)), // see
        new('I', (390, 1990, 2550), (430, 2480, 3070), (530, 2730, 3600)), // sit
        new('e', (530, 1840, 2480), (610, 2330, 2990), (690, 2610, 3570)), // yes
        new('A', (660, 1720, 2410), (860, 2050, 2850), (1010, 2320, 3320)), // cat
        new('a', (730, 1090, 2440), (850, 1220, 2810), (1030, 1370, 3170)), // father
        new('o', (570, 840, 2410), (590, 920, 2710), (680, 1060, 3180)), // all
        new('U', (440, 1020, 2240), (470, 1160, 2680), (560, 1410, 3310)), // good
        new('u', (300, 870, 2240), (370, 950, 2670), (430, 1170, 3260)), // food
        new('@', (640, 1190, 2390), (760, 1400, 2780), (850, 1590, 3360)), // cup
        new('R', (490, 1350, 1690), (500, 1640, 1960), (560, 1820, 2160)), // bird
    ];

    public static bool IsVowel(char letter) => all.Any(vowel => vowel.Letter == letter);

    /// <summary>Returns the formants of a vowel, interpolated for an age.</summary>
    /// <param name="age">0 is a man, 1 a woman, 2 a child of about ten. Values a little outside this range work too.</param>
    public static (double First, double Second, double Third) GetFormants(char letter, double age)
    {
        var vowel = all.First(vowel => vowel.Letter == letter);
        bool isAdult = age < 1;
        var from = isAdult ? vowel.Man : vowel.Woman;
        var to = isAdult ? vowel.Woman : vowel.Child;
        double t = isAdult ? age : age - 1;
        return (Interpolate(from.First, to.First), Interpolate(from.Second, to.Second), Interpolate(from.Third, to.Third));

        double Interpolate(int start, int end) => start * Math.Pow((double)end / start, t);
    }
}
