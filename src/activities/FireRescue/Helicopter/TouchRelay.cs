namespace Mobbi.FireRescue;

/// <summary>Lets a touch on something that stands before the sky steer the helicopter as one on the sky does.</summary>
static class TouchRelay
{
    /// <summary>Listens to a <see cref="MobbiTouchInput"/>.</summary>
    public static void Steer(PointerEvent? finger, float value, MobbiTouchInputType type)
    {
        if (finger is null || HelicopterController.Instance is not { ActivePassenger: true } helicopter) return;
        if (helicopter.HelicopterState == HelicopterController.HelicopterStateID.Landing) return;
        var scene = HelicopterHighSceneController.Instance!;
        switch (type)
        {
            case MobbiTouchInputType.Tap when scene.IsControlsActive:
                helicopter.StartTapDirectionCoroutine(finger);
                break;

            case MobbiTouchInputType.DragBegin or MobbiTouchInputType.LongPressBegin when scene.IsControlsActive:
                finger.CanClick = false;
                helicopter.SetIsDragging(true);
                helicopter.StartDragCoroutine(finger);
                break;

            case MobbiTouchInputType.DragEnd or MobbiTouchInputType.LongPressEnd:
                helicopter.SetIsDragging(false);
                if (scene.IsAtEvent()) HelicopterHighWaterController.Instance.StopWaterStreamDrag();
                break;
        }
    }
}
