using R3;

namespace Toybox;

/// <summary>Runs reactive streams on the game clock, so that delays and intervals advance with the game's frames.</summary>
static class ReactiveStreams
{
    static readonly GameTimeProvider clock = new();
    static readonly GameFrameProvider frames = new();

    public static void Start()
    {
        ObservableSystem.DefaultTimeProvider = clock;
        ObservableSystem.DefaultFrameProvider = frames;
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => Log.Exception(error));
    }

    public static void Step()
    {
        clock.Step();
        frames.Step();
    }

    public static void Reset()
    {
        clock.Reset();
        frames.Reset();
    }
}
