namespace Mobbi.FestiveFun;

/// <summary>Sound events that start and stop all stems of the carol simultaneously, so that the parts of the choir stay in sync.</summary>
static class CarolMusic
{
    // Duration of the intro before the stems of the carol start, in seconds.
    const float IntroSeconds = 2.5f;

    public const string LoopStart = "carol_together_start";
    public const string LoopStop = "carol_together_stop";
    public const string OneShotStart = "carol_conducted_start";
    public const string OneShotStop = "carol_conducted_stop";

    /// <summary>Drum stem of the carol that Santa conducts. Its start and end mark the start and end of the carol.</summary>
    public const string CarolDrum = Global.ChristmasCarol_OneShot_kickdrum;

    /// <summary>Stems of the carol that the choir sings as a loop, one for each part.</summary>
    public static readonly string[] Loops =
    [
        Global.PlaylistController_ChristmasCarol_guitar, Global.PlaylistController_ChristmasCarol_jingles,
        Global.PlaylistController_ChristmasCarol_tubebells, Global.PlaylistController_ChristmasCarol_adult01,
        Global.PlaylistController_ChristmasCarol_adult02, Global.PlaylistController_ChristmasCarol_adult03,
        Global.PlaylistController_ChristmasCarol_child01, Global.PlaylistController_ChristmasCarol_child02,
        Global.PlaylistController_ChristmasCarol_child03, Global.PlaylistController_ChristmasCarol_specialchildren,
    ];

    /// <summary>
    /// One-shot stems of the carol that Santa conducts, in the same order as <see cref="Loops"/>. The last stem, the drum, has no singer.
    /// </summary>
    public static readonly string[] OneShots =
    [
        Global.ChristmasCarol_OneShot_guitar, Global.ChristmasCarol_OneShot_jingles, Global.ChristmasCarol_OneShot_tubebells,
        Global.ChristmasCarol_OneShot_adult01, Global.ChristmasCarol_OneShot_adult02, Global.ChristmasCarol_OneShot_adult03,
        Global.ChristmasCarol_OneShot_child01, Global.ChristmasCarol_OneShot_child02, Global.ChristmasCarol_OneShot_child03,
        Global.ChristmasCarol_OneShot_specialchildren, CarolDrum,
    ];

    public static Dictionary<string, Action<Transform?>> Events { get; } = new()
    {
        [LoopStart] = static _ =>
        {
            foreach (string stem in Loops) Sound.Play(stem);
        },
        [LoopStop] = static _ => FadeOutSounds(Loops),
        [OneShotStart] = static _ =>
        {
            Sound.Play(Global.ChristmasCarol_OneShot_intro);
            foreach (string stem in OneShots) Sound.Play(stem, delay: IntroSeconds);
        },
        [OneShotStop] = static _ => FadeOutSounds([.. OneShots, Global.ChristmasCarol_OneShot_intro]),
    };

    static void FadeOutSounds(string[] names)
    {
        foreach (string name in names) Sound.FadeOut(name, seconds: .3f);
    }
}
