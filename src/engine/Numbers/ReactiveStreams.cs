using R3;

namespace Toybox;

/// <summary>Connects reactive streams to game time, so that their delays and intervals are counted in frames of the game.</summary>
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
