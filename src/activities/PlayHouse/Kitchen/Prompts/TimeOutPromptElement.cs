namespace Mobbi.PlayHouse;

/// <summary>Component for an object in the kitchen that can be animated to prompt an idle player.</summary>
sealed class TimeOutPromptElement : Component
{
    public TimeOutPromptManager manager = null!;

    /// <summary>Renderer that determines whether the object is in view. Objects in view are preferred for prompts.</summary>
    public Renderer Renderer = null!;

    public Action DoPrompt = null!;

    protected override void OnStarted() => manager.RegisterElement(this);

    protected override void OnDestroyed() => manager.UnregisterElement(this);
}
