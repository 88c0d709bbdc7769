namespace Toybox.Toys.Cards;

/// <summary>
/// Base class for the characters that the player looks for to fill a bingo card. Each character has one of several looks.
/// </summary>
public abstract class AbstractBingoItem : Component
{
    const float SignalDelay = 2.1f;
    const string TapTrigger = "TapReact";

    /// <summary>
    /// Child objects with the possible looks of the character, in the same order as the pictures on the bingo squares. Only the object of
    /// the current look is active.
    /// </summary>
    public List<SceneObject> options = [];

    protected Animator? animator;

    /// <summary>Index of the character's current appearance, or -1 before the first one is set.</summary>
    public int ID { get; protected set; } = -1;

    public int TypeCount => options.Count;

    /// <summary>Plays the character's reaction to a tap.</summary>
    /// <param name="resetTrigger">Whether the character also plays its attention animation about two seconds later.</param>
    public void Tap(bool resetTrigger)
    {
        animator?.SetTrigger(TapTrigger);
        if (resetTrigger) After(SignalDelay, EndTap);
    }

    /// <summary>Plays the animation that draws the player's attention to the character.</summary>
    public void PlaySignal() => animator?.SetTrigger("Signal");

    /// <summary>Changes the look of the character.</summary>
    /// <param name="look">Index in <see cref="options"/>.</param>
    protected void SetAppearance(int look)
    {
        ID = look;
        for (int i = 0; i < options.Count; i++) options[i].IsActive = i == look;
        animator = options[look].GetAllInChildren<Animator>().FirstOrDefault();
    }

    void EndTap()
    {
        animator?.ResetTrigger(TapTrigger);
        PlaySignal();
    }
}
