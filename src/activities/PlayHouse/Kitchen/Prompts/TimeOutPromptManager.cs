namespace Mobbi.PlayHouse;

/// <summary>Prompts an idle player in the kitchen by animating a random object, preferably one in view.</summary>
sealed class TimeOutPromptManager : Component
{
    readonly List<TimeOutPromptElement> timeOutPromptElements = [];

    public void RegisterElement(TimeOutPromptElement element)
    {
        if (!timeOutPromptElements.Contains(element)) timeOutPromptElements.Add(element);
    }

    public void UnregisterElement(TimeOutPromptElement element) => timeOutPromptElements.Remove(element);

    public void Prompt()
    {
        var visibleElements = timeOutPromptElements.FindAll(static element => element.Renderer.IsVisible);
        var element = visibleElements.RandomElement() ?? timeOutPromptElements.RandomElement();
        element?.DoPrompt();
    }
}
