namespace Quillmark.Inputs;

/// <summary>Thresholds for gesture recognition. Times are in seconds, distances in pixels.</summary>
public interface IInputGestureSettings
{
    float TapTimeThreshold { get; }

    float HoldTimeThreshold { get; }

    float LongHoldTimeThreshold { get; }

    float DragBeginThreshold { get; }

    float ScreenHeight { get; }

    float ScreenWidth { get; }

    float CurrentTime { get; }
}
