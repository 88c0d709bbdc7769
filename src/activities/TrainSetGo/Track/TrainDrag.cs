namespace Mobbi.TrainSetGo;

/// <summary>Converts a drag on the screen to movement of the train along the line.</summary>
sealed class TrainDrag(TrainController_TSG train)
{
    // Time without a drag event after which the finger counts as resting, in seconds.
    const float RestingTime = .1f;

    Vector2 slastTouchPosition;
    float sDragSpeed;
    double lastTouchTime;

    /// <summary>Speed of the drag, as a fraction of the line's length per second. 0 while the pointer is resting.</summary>
    public float Speed => Time.Now - lastTouchTime < RestingTime ? sDragSpeed : 0;

    public void Begin(Vector2 touchPosition)
    {
        slastTouchPosition = touchPosition;
        sDragSpeed = 0;
    }

    /// <summary>Returns how far the train has to move to stay under the pointer, as a fraction of the line's length.</summary>
    /// <param name="touchPosition">Position of the pointer, in pixels.</param>
    public float MoveTo(Vector2 touchPosition)
    {
        var camera = Camera.GetCameraOf(train);
        var position = train.Transform.Position;
        float viewWidth = camera.GetRightEdge(position).X - camera.GetLeftEdge(position).X;
        float viewWidthOnLine = viewWidth / train.splineContainer.Length;
        float movement = (touchPosition.X - slastTouchPosition.X) / Screen.Width * viewWidthOnLine;
        slastTouchPosition = touchPosition;
        sDragSpeed = movement / Time.FrameSeconds;
        lastTouchTime = Time.Now;
        return movement;
    }
}
