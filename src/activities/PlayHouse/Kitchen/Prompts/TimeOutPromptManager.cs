namespace Mobbi.PlayHouse;

/// <summary>Component that prompts an idle player in the kitchen. It selects the object that is animated.</summary>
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
