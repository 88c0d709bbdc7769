namespace Mobbi.FestiveFun;

/// <summary>Sound events that start and stop all stems of the carol together, so that the choir stays in sync.</summary>
static class CarolMusic
{
    // Duration of the intro before the stems of the carol start, in seconds.
    const float IntroSeconds = 2.5f;

    public const string StartLoop = "carol_together_start";
    public const string StopLoop = "carol_together_stop";
    public const string StartOneShot = "carol_conducted_start";
    public const string StopOneShot = "carol_conducted_stop";

    /// <summary>Name of the sound event for the start of the one-shot carol that Santa conducts. Raised after the intro.</summary>
    public const string OneShotStarted = OneShotDrum + "_started";

    /// <summary>Name of the sound event for the end of the one-shot carol that Santa conducts.</summary>
    public const string OneShotEnded = OneShotDrum + "_ended";

    // Drum stem of the one-shot carol. Its start and end mark the start and end of the carol.
    const string OneShotDrum = Global.ChristmasCarol_OneShot_kickdrum;

    public static readonly CarolPart Guitar =
        new(Global.PlaylistController_ChristmasCarol_guitar, Global.ChristmasCarol_OneShot_guitar);
    public static readonly CarolPart JingleBells =
        new(Global.PlaylistController_ChristmasCarol_jingles, Global.ChristmasCarol_OneShot_jingles);
    public static readonly CarolPart TubularBells =
        new(Global.PlaylistController_ChristmasCarol_tubebells, Global.ChristmasCarol_OneShot_tubebells);
    public static readonly CarolPart Adult1 =
        new(Global.PlaylistController_ChristmasCarol_adult01, Global.ChristmasCarol_OneShot_adult01);
    public static readonly CarolPart Adult2 =
        new(Global.PlaylistController_ChristmasCarol_adult02, Global.ChristmasCarol_OneShot_adult02);
    public static readonly CarolPart Adult3 =
        new(Global.PlaylistController_ChristmasCarol_adult03, Global.ChristmasCarol_OneShot_adult03);
    public static readonly CarolPart Child1 =
        new(Global.PlaylistController_ChristmasCarol_child01, Global.ChristmasCarol_OneShot_child01);
    public static readonly CarolPart Child2 =
        new(Global.PlaylistController_ChristmasCarol_child02, Global.ChristmasCarol_OneShot_child02);
    public static readonly CarolPart Child3 =
        new(Global.PlaylistController_ChristmasCarol_child03, Global.ChristmasCarol_OneShot_child03);

    /// <summary>Part sung by two kids together.</summary>
    public static readonly CarolPart Duet =
        new(Global.PlaylistController_ChristmasCarol_specialchildren, Global.ChristmasCarol_OneShot_specialchildren);

    static readonly CarolPart[] parts =
        [Guitar, JingleBells, TubularBells, Adult1, Adult2, Adult3, Child1, Child2, Child3, Duet];

    static readonly string[] loops = [.. parts.Select(static part => part.Loop)];

    /// <summary>Stems of the one-shot carol that Santa conducts. The last one, the drum, has no musician.</summary>
    static readonly string[] oneShots = [.. parts.Select(static part => part.OneShot), OneShotDrum];

    public static Dictionary<string, Action<Transform?>> Events { get; } = new()
    {
        [StartLoop] = static _ =>
        {
            foreach (string stem in loops) Sound.Play(stem);
        },
        [StopLoop] = static _ => FadeOutSounds(loops),
        [StartOneShot] = static _ =>
        {
            Sound.Play(Global.ChristmasCarol_OneShot_intro);
            foreach (string stem in oneShots) Sound.Play(stem, delay: IntroSeconds);
        },
        [StopOneShot] = static _ => FadeOutSounds([.. oneShots, Global.ChristmasCarol_OneShot_intro]),
    };

    static void FadeOutSounds(string[] names)
    {
        foreach (string name in names) Sound.FadeOut(name, seconds: .3f);
    }
}
