using SDL;

namespace Toybox.Engine.Tests;

/// <summary>Hidden window to which a test sends input events.</summary>
sealed class TestWindow : IDisposable
{
    readonly WindowEvents events;

    public TestWindow(int width = 400, int height = 200)
    {
        World.Start();
        Window = new("Test", width, height, offscreen: true);
        Window.UpdateScreen();
        events = new(Window);
        events.HandleAll();
    }

    public Window Window { get; }

    public void Dispose()
    {
        Window.Dispose();
        Screen.Resize(width: 1280, height: 720);
    }

    public void Send(SDL_EventType type) => Send(new SDL_Event { type = (uint)type });

    public unsafe void Send(SDL_Event sdlEvent)
    {
        SDL3.SDL_PushEvent(&sdlEvent);
        events.HandleAll();
    }

    /// <summary>Simulates a frame, and returns the IDs and positions of all pointers.</summary>
    public (int, Vector2)[] UpdatePointers()
    {
        World.Step();
        return [.. Pointers.Fingers.Select(pointer => (pointer.Id, pointer.Position))];
    }
}
