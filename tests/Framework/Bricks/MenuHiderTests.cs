using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class MenuHiderTests
{
    readonly TestActivity activity = new(count: 5);
    readonly PlaySession play;
    readonly UiRect menu;
    readonly BlocksMenuTransitionHider hider;

    public MenuHiderTests()
    {
        play = activity.Open();
        menu = new SceneObject(name: "Menu").Add<UiRoot>().Rect.AddChild("Strip", new(1280, 100), anchor: new(.5f, 1));
        hider = new SceneObject(name: "Hider").Add<BlocksMenuTransitionHider>(hider => hider.menuRect = menu);
    }

    [Fact]
    public void Menu_slides_in()
    {
        play.Wait(Time.FrameSeconds);
        Assert.InRange(menu.AnchoredPosition.Y, 80, 100);

        play.Wait(.25f);
        Assert.InRange(menu.AnchoredPosition.Y, 10, 40);

        play.Wait(.3f);
        Assert.Equal(Vector2.Zero, menu.AnchoredPosition);
    }

    [Fact]
    public void Menu_moves_with_the_view()
    {
        play.Wait(.6f);

        activity.System.SetFloatTransitionValue(.25f);
        play.Wait(Time.FrameSeconds);

        Assert.Equal(-300, menu.AnchoredPosition.X, .5f);
        Assert.Equal(200, menu.AnchoredPosition.Y, .5f);
        Assert.True(hider.IsAlive());
    }

    [Fact]
    public void Menu_is_removed_when_the_view_is_far_away()
    {
        for (int i = 0; i < 2; i++)
        {
            activity.System.TransitionRight();
            play.Wait(.1f).WaitUntil(() => activity.IsIdle);
        }

        Assert.False(hider.IsAlive());
    }
}
