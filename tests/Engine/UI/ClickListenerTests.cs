namespace Toybox.Engine.Tests;

public sealed class ClickListenerTests
{
    readonly ButtonScreen screen = new();

    [Fact]
    public void Click_listener_can_be_removed()
    {
        var button = screen.AddButton("Button", default);
        void AddEvent() => screen.clicks.Add("second");

        button.Clicked += AddEvent;
        button.Click();
        button.Clicked -= AddEvent;
        button.Click();
        button.ClearClicked();
        button.Click();

        Assert.Equal(["Button", "second", "Button"], screen.clicks);
    }

    [Fact]
    public void Exception_in_a_click_listener_does_not_affect_the_others()
    {
        var button = screen.AddButton("Button", default);
        button.Clicked += () => throw new InvalidOperationException();
        button.Clicked += () => screen.clicks.Add("second");

        button.Click();

        Assert.Equal(["Button", "second"], screen.clicks);
    }
}
