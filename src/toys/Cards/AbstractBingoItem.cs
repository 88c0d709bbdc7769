namespace Toybox.Toys.Cards;

/// <summary>Base class for the characters that the player has to find for a bingo card. Each character has one of several looks.</summary>
public abstract class AbstractBingoItem : Component
{
    const float SignalDelay = 2.1f;
    const string TapTrigger = "TapReact";

    /// <summary>
    /// Child objects for the character's looks, in the same order as the pictures on the bingo squares. Only the current look is active.
    /// </summary>
    public List<SceneObject> options = [];

    protected Animator? animator;

    /// <summary>Index of the character's current look in <see cref="options"/>, or -1 before one has been set.</summary>
    public int ID { get; protected set; } = -1;

    public int TypeCount => options.Count;

    /// <summary>Plays the character's tap reaction.</summary>
    /// <param name="resetTrigger">Whether to call for the player's attention again about two seconds later.</param>
    public void Tap(bool resetTrigger)
    {
        animator?.SetTrigger(TapTrigger);
        if (resetTrigger) After(SignalDelay, EndTap);
    }

    /// <summary>Plays the animation with which the character calls for the player's attention.</summary>
    public void PlaySignal() => animator?.SetTrigger("Signal");

    /// <summary>Sets the character's look.</summary>
    /// <param name="look">Index of the look in <see cref="options"/>.</param>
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
