using static SDL.SDL_EventType;
using static SDL.SDL_Keymod;
using static SDL.SDL_Scancode;

namespace Toybox.Engine.Tests;

public sealed class WindowStateTests
{
    [Fact]
    public void F11_and_alt_enter_toggle_full_screen_and_the_state_is_saved()
    {
        using var window = new TestWindow();
        AssertFullScreenAfter(SDL_SCANCODE_F11, SDL_KMOD_NONE, isFullScreen: true);
        AssertFullScreenAfter(SDL_SCANCODE_RETURN, SDL_KMOD_NONE, isFullScreen: true);
        AssertFullScreenAfter(SDL_SCANCODE_RETURN, SDL_KMOD_LALT, isFullScreen: false);
        AssertFullScreenAfter(SDL_SCANCODE_F11, SDL_KMOD_NONE, isFullScreen: true);

        void AssertFullScreenAfter(SDL.SDL_Scancode key, SDL.SDL_Keymod modifier, bool isFullScreen)
        {
            window.Send(SdlEvents.KeyDown(key, modifier));
            // Repeated events of a held key must be ignored.
            window.Send(SdlEvents.KeyDown(key, modifier, isRepeated: true));
            Assert.Equal(isFullScreen, window.Window.IsFullScreen);
            Assert.Equal(isFullScreen ? 1 : 0, Preferences.GetInt(KeyEvents.FullScreenPreference, defaultValue: -1));
        }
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
