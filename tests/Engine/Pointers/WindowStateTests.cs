using static SDL.SDL_EventType;
using static SDL.SDL_Keymod;
using static SDL.SDL_Scancode;

namespace Toybox.Engine.Tests;

public sealed class WindowStateTests
{
    [Theory]
    [InlineData(SDL_SCANCODE_F11, SDL_KMOD_NONE)]
    [InlineData(SDL_SCANCODE_RETURN, SDL_KMOD_LALT)]
    public void F11_and_alt_enter_toggle_full_screen_and_the_state_is_saved(SDL.SDL_Scancode key, SDL.SDL_Keymod modifier)
    {
        using var window = new TestWindow();

        Press(window, key, modifier);
        Assert.True(window.Window.IsFullScreen);
        Assert.Equal(1, SavedFullScreen);

        Press(window, key, modifier);
        Assert.False(window.Window.IsFullScreen);
        Assert.Equal(0, SavedFullScreen);
    }

    [Fact]
    public void Enter_without_alt_does_not_change_the_window()
    {
        using var window = new TestWindow();

        Press(window, SDL_SCANCODE_RETURN, SDL_KMOD_NONE);
        Assert.False(window.Window.IsFullScreen);

        Press(window, SDL_SCANCODE_F11, SDL_KMOD_NONE);
        Press(window, SDL_SCANCODE_RETURN, SDL_KMOD_NONE);
        Assert.True(window.Window.IsFullScreen);
        Assert.Equal(1, SavedFullScreen);
    }

    static int SavedFullScreen => Preferences.GetInt(KeyEvents.FullScreenPreference, defaultValue: -1);

    // Presses a key and holds it. The repeated events of a held key must be ignored.
    static void Press(TestWindow window, SDL.SDL_Scancode key, SDL.SDL_Keymod modifier)
    {
        window.Send(SdlEvents.KeyDown(key, modifier));
        window.Send(SdlEvents.KeyDown(key, modifier, isRepeated: true));
    }

    [Fact]
    public void Back_key_is_handled()
    {
        using var window = new TestWindow();

        window.Send(SdlEvents.KeyDown(SDL_SCANCODE_AC_BACK));
        World.Step();

        Assert.True(Keyboard.WasPressed(Key.Back));
    }

    [Fact]
    public void Minimised_window_pauses_the_app_and_closing_it_quits()
    {
        using var window = new TestWindow();

        window.Send(SDL_EVENT_WINDOW_MINIMIZED);
        Assert.True(World.IsPaused);

        window.Send(SDL_EVENT_WINDOW_RESTORED);
        window.Send(SDL_EVENT_WINDOW_CLOSE_REQUESTED);
        Assert.False(World.IsPaused);
        Assert.True(World.IsQuitting);
    }
}
