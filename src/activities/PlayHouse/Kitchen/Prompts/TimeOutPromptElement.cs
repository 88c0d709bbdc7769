namespace Mobbi.PlayHouse;

/// <summary>Something in the kitchen that can invite the child. A press on it counts as play.</summary>
sealed class TimeOutPromptElement : Component, IPointerDown
{
    public TimeOutPromptManager manager = null!;

    /// <summary>By which it is known to be in the picture.</summary>
    public Renderer Renderer = null!;

    public Action DoPrompt = null!;

    public void OnPointerDown(PointerEvent finger) => manager.NoteInteraction();

    protected override void OnStarted() => manager.RegisterElement(this);

    protected override void OnDestroyed() => manager.UnregisterElement(this);
}
