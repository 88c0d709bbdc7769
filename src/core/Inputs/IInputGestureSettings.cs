namespace Quillmark.Inputs;

/// <summary>What makes the difference between one gesture and another. Times are in seconds, lengths in pixels.</summary>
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
