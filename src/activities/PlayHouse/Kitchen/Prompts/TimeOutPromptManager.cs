namespace Mobbi.PlayHouse;

/// <summary>Lets something in the picture invite a child who has done nothing in the kitchen for a while.</summary>
sealed class TimeOutPromptManager : Component
{
    readonly List<TimeOutPromptElement> timeOutPromptElements = [];

    public void RegisterElement(TimeOutPromptElement element)
    {
        if (!timeOutPromptElements.Contains(element)) timeOutPromptElements.Add(element);
    }

    public void UnregisterElement(TimeOutPromptElement element) => timeOutPromptElements.Remove(element);

    public void Prompt() => (timeOutPromptElements.FindAll(static element => element.Renderer.IsVisible).RandomElement()
        ?? timeOutPromptElements.RandomElement())?.DoPrompt();
}
