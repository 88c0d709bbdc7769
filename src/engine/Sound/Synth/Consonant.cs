namespace Toybox.Synth;

/// <summary>
/// Consonant for speech synthesis: its duration in seconds, formants for a male voice, and the volumes of voice, breath noise and hiss.
/// </summary>
readonly record struct Consonant(char Letter, double Seconds, Formants Formants, double Voice, double Breath = 0, double Hiss = 0,
    int HissPitch = 0)
{
    static readonly Consonant[] all =
    [
        new('m', .08, new(250, 1000, 2200), Voice: .45),
        new('n', .07, new(250, 1500, 2500), Voice: .45),
        new('b', .055, new(200, 750, 2200), Voice: .1),
        new('d', .05, new(200, 1700, 2600), Voice: .1),
        new('g', .055, new(210, 2000, 2400), Voice: .1),
        new('w', .08, new(290, 650, 2250), Voice: .6),
        new('y', .08, new(270, 2200, 2950), Voice: .6),
        new('l', .07, new(360, 1150, 2700), Voice: .6),
        new('r', .08, new(330, 1150, 1650), Voice: .55),
        new('p', .07, new(300, 800, 2200), Voice: 0, Breath: .12),
        new('t', .07, new(300, 1700, 2600), Voice: 0, Breath: .05, Hiss: .12, HissPitch: 3800),
        new('k', .07, new(300, 1900, 2400), Voice: 0, Breath: .25),
        new('s', .1, new(300, 1600, 2600), Voice: 0, Breath: 0, Hiss: .22, HissPitch: 4800),
        new('S', .1, new(300, 1700, 2400), Voice: 0, Breath: .1, Hiss: .3, HissPitch: 2600),
    ];

    public static bool TryFind(char letter, out Consonant found)
    {
        found = all.FirstOrDefault(consonant => consonant.Letter == letter);
        return found.Letter != 0;
    }
}
