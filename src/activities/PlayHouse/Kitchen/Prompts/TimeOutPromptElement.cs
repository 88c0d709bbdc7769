namespace Mobbi.PlayHouse;

/// <summary>Makes an object in the kitchen available as a prompt for an idle player.</summary>
sealed class TimeOutPromptElement : Component
{
    public TimeOutPromptManager manager = null!;

    /// <summary>Renderer used to check whether the object is in view. Prompts prefer objects in view.</summary>
    public Renderer Renderer = null!;

    public Action DoPrompt = null!;

    protected override void OnStarted() => manager.RegisterElement(this);

    protected override void OnDestroyed() => manager.UnregisterElement(this);
}
