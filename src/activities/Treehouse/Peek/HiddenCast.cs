namespace Mobbi.Treehouse;

/// <summary>Who hides in the house, and how each of them behaves when it is found.</summary>
static class HiddenCast
{
    public const string Dog = "SNUFFET";
    public const string Bird = "FWEEBLE";
    public const string Cat = "PLIMSA";
    public const string Squirrel = "SKURROW";
    public const string Cake = "CAKE";
    public const string Pumpkin = "PUMPKIN";
    public const string Skate = "SKATEBOARD";

    /// <summary>What each kind does by the names that the game has for it.⧉3</summary>
    public static readonly AnimatorController Animal =
        AnimalMoves.Animal.WithAliases("Wave = WagTail", "Bounce = Jump", "FirstClick = Startled", "DoFancy = Spin",
            "Celebrate = Happy", "TapReact = Tap", "Signal = Call");
    public static readonly AnimatorController Child = FigureMoves.Figure.WithAliases("TapReact = Laugh", "Signal = Wave");
    public static readonly AnimatorController Controller =
        ThingMoves.Default.WithAliases("Prompt = Bounce", "TapReact = Wobble", "Signal = Wobble");

    /// <summary>All face the child. A board is known by its side and its wheels.</summary>
    public static Vector3 RotationOf(string name) => name == Skate ? new(0, 90, 14) : new(0, 180, 0);

    /// <summary>What is heard of somebody, and what it does; nothing for children, who know themselves.</summary>
    public static (string Sound, string Trigger)? ReactionOf(string name, bool isCorrect) => name switch
    {
        Dog => (isCorrect ? SFX.th_mobbi_pug_bark : SFX.th_mobbi_pug_bark_snuffle, "Wave"),
        Bird => isCorrect ? (SFX.th_birdsong_correct, "Bounce") : (SFX.th_birdsong_incorrect, "FirstClick"),
        Cat => (isCorrect ? SFX.th_cat_correct : SFX.th_cat_incorrect, "DoFancy"),
        Squirrel => (isCorrect ? SFX.th_squirrel_correct : SFX.th_squirrel_incorrect, "Celebrate"),
        Skate => (isCorrect ? SFX.th_skateboard_fullsequence_01 : SFX.th_skateboard_drop, "Prompt"),
        Cake or Pumpkin => (isCorrect ? VO.character_yum_yum : VO.character_farts, "Prompt"),
        _ => null,
    };
}
