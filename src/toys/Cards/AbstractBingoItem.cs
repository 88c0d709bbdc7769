namespace Toybox.Toys.Cards;

/// <summary>Somebody who is to be found for a bingo card, and who can take several looks.</summary>
public abstract class AbstractBingoItem : Component
{
    const float SignalDelay = 2.1f;

    /// <summary>All looks, in the order that the squares have them too. One of them is awake.</summary>
    public List<SceneObject> options = [];

    protected Animator? animator;

    /// <summary>The look of now, or -1 as long as it has none.</summary>
    public int ID { get; protected set; } = -1;

    public int TypeCount => options.Count;

    /// <summary>Shows that it has felt a finger.</summary>
    /// <param name="resetTrigger">It calls a little later.</param>
    public void Tap(bool resetTrigger)
    {
        animator?.SetTrigger("TapReact");
        if (resetTrigger) After(SignalDelay, () =>
        {
            animator?.ResetTrigger("TapReact");
            Signal();
        });
    }

    /// <summary>Calls, or peeps out.</summary>
    public void Signal() => animator?.SetTrigger("Signal");

    /// <summary>Only this look is there from now on.</summary>
    protected void SetAppearance(int look)
    {
        ID = look;
        for (int i = 0; i < options.Count; i++) options[i].IsActive = i == look;
        animator = options[look].GetAllBelow<Animator>().FirstOrDefault();
    }
}
