namespace Toybox.Toys.Cards;

/// <summary>Base class for characters that the player finds for a bingo card. A character can have one of several looks.</summary>
public abstract class AbstractBingoItem : Component
{
    const float SignalDelay = 2.1f;

    /// <summary>One object for each look, in the same order as on the squares. Only the object of the current look is active.</summary>
    public List<SceneObject> options = [];

    protected Animator? animator;

    /// <summary>Index of the current look, or -1 if there is none yet.</summary>
    public int ID { get; protected set; } = -1;

    public int TypeCount => options.Count;

    /// <summary>Reacts to a tap.</summary>
    /// <param name="resetTrigger">Whether the character also signals a little later.</param>
    public void Tap(bool resetTrigger)
    {
        animator?.SetTrigger("TapReact");
        if (resetTrigger) After(SignalDelay, () =>
        {
            animator?.ResetTrigger("TapReact");
            Signal();
        });
    }

    /// <summary>Attracts the player's attention, for example by a call.</summary>
    public void Signal() => animator?.SetTrigger("Signal");

    /// <summary>Changes the look of the character.</summary>
    protected void SetAppearance(int look)
    {
        ID = look;
        for (int i = 0; i < options.Count; i++) options[i].IsActive = i == look;
        animator = options[look].GetAllBelow<Animator>().FirstOrDefault();
    }
}
