namespace Mobbi.TrainSetGo;

/// <summary>Converts the movement of the finger that drags the train to movement along the line.</summary>
sealed class TrainDrag(TrainController_TSG train)
{
    // Time without a drag event after which the finger counts as resting, in seconds.
    const float RestingTime = .1f;

    Vector2 slastTouchPosition;
    float sDragSpeed;
    double lastTouchTime;

    /// <summary>Speed of the finger, as a fraction of the line's length per second. 0 if the finger rests.</summary>
    public float Speed => Time.Now - lastTouchTime < RestingTime ? sDragSpeed : 0;

    public void Begin(Vector2 touchPosition)
    {
        slastTouchPosition = touchPosition;
        sDragSpeed = 0;
    }

    /// <summary>
    /// Returns the distance that the train has to move to follow the finger on screens of any size, as a fraction of the line's length.
    /// </summary>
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
