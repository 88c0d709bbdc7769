namespace Mobbi.Treehouse;

/// <summary>Animals, objects and figures that hide in the house, with their animations and reactions.</summary>
static class HiddenCharacters
{
    public const string Dog = "SNUFFET";
    public const string Bird = "FWEEBLE";
    public const string Cat = "PLIMSA";
    public const string Squirrel = "SKURROW";
    public const string Cake = "CAKE";
    public const string Pumpkin = "PUMPKIN";
    public const string Skate = "SKATEBOARD";

    /// <summary>
    /// Animator controller for the hidden animals. Maps the triggers shared by everything hidden to animal animations, without high jumps,
    /// in which the head would disappear above the window.
    /// </summary>
    public static readonly AnimatorController AnimalController = AnimalControllers.Animal.WithAliases("Wave = WagTail", "Bounce = Happy",
        "FirstClick = Freak", "DoFancy = Spin", "Celebrate = Happy", "TapReact = Tap", "Signal = Call");

    /// <summary>Animator controller for the hidden figures. Maps the triggers shared by everything hidden to figure animations.</summary>
    public static readonly AnimatorController FigureController = FigureControllers.Figure.WithAliases("TapReact = Laugh", "Signal = Wave");

    /// <summary>Animator controller for the hidden objects. Maps the triggers shared by everything hidden to object animations.</summary>
    public static readonly AnimatorController ObjectController =
        ObjectControllers.Default.WithAliases("Prompt = Bounce", "TapReact = Wobble", "Signal = Wobble");

    /// <summary>
    /// Returns the Euler angles that make a hidden animal, object or figure face the camera, in degrees. The skateboard is shown from the
    /// side, so that its wheels are visible.
    /// </summary>
    public static Vector3 GetRotation(string name) => name == Skate ? new(0, 90, 14) : new(0, 180, 0);

    /// <summary>
    /// Returns the sound and animator trigger for the reaction of an animal or object when its window is chosen. Null for figures, whose
    /// reactions depend on their state.
    /// </summary>
    /// <param name="isCorrect">Whether it was a correct answer.</param>
    public static (string Sound, string Trigger)? GetReaction(string name, bool isCorrect) => name switch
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
