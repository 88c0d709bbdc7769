namespace Mobbi.PlayHouse;

/// <summary>Lets something in the picture invite a child who has done nothing in the kitchen for a while.</summary>
sealed class TimeOutPromptManager : Component
{
    public float timeOutPeriod = 8;

    readonly List<TimeOutPromptElement> timeOutPromptElements = [];
    public double TimeOfLastInteraction { get; private set; }

    public void RegisterElement(TimeOutPromptElement element)
    {
        if (!timeOutPromptElements.Contains(element)) timeOutPromptElements.Add(element);
    }

    public void UnregisterElement(TimeOutPromptElement element) => timeOutPromptElements.Remove(element);

    /// <summary>The child has done something.</summary>
    public void NoteInteraction() => TimeOfLastInteraction = Time.Now;

    protected override void OnUpdate()
    {
        if (!Visit.Of(this).HasArrived) NoteInteraction();
        if (Time.Now - TimeOfLastInteraction <= timeOutPeriod) return;
        (timeOutPromptElements.FindAll(static element => element.Renderer.IsVisible).RandomElement()
            ?? timeOutPromptElements.RandomElement())?.DoPrompt();
        NoteInteraction();
    }
}
