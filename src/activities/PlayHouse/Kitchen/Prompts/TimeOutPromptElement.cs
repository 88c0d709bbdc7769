namespace Mobbi.PlayHouse;

/// <summary>Object in the kitchen that can invite an idle player to play.</summary>
sealed class TimeOutPromptElement : Component
{
    public TimeOutPromptManager manager = null!;

    /// <summary>Renderer that shows whether the object is in the view.</summary>
    public Renderer Renderer = null!;

    public Action DoPrompt = null!;

    protected override void OnStarted() => manager.RegisterElement(this);

    protected override void OnDestroyed() => manager.UnregisterElement(this);
}
