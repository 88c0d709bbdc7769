namespace Toybox.Engine.Tests;

/// <summary>Test screen with buttons of 100 x 100 pixels, which records the names of clicked buttons.</summary>
sealed class ButtonScreen
{
    public readonly List<string> clicks = [];

    public UiRect Root { get; } = UiScreen.Open();

    public UiButton AddButton(string name, Vector2 position, UiRect? parent = null)
    {
        var rect = (parent ?? Root).AddChild(name, new(100), position, Vector2.Zero);
        rect.Add<UiImage>();
        var button = rect.Add<UiButton>();
        button.Clicked += () => clicks.Add(name);
        return button;
    }
}
