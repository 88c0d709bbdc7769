namespace Mobbi.PlayHouse;

/// <summary>Something in the kitchen that can invite the child.</summary>
sealed class TimeOutPromptElement : Component
{
    public TimeOutPromptManager manager = null!;

    /// <summary>By which it is known to be in the picture.</summary>
    public Renderer Renderer = null!;

    public Action DoPrompt = null!;

    protected override void OnStarted() => manager.RegisterElement(this);

    protected override void OnDestroyed() => manager.UnregisterElement(this);
}
