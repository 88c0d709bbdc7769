namespace Mobbi.TrainSetGo;

/// <summary>Gears the train to the finger that takes hold of it, so that the two move alike on a screen of any size.</summary>
public sealed class TrainGrip : Component
{
    public TrainController_TSG? train;

    public void TakeHold()
    {
        var camera = Camera.Of(this);
        float unitsOfAPixel = 2 * camera.ToScreen(Transform.Position).Z / camera.Zoom / Screen.Height;
        train!.sDragSpeedMultiplier = unitsOfAPixel / train.splineContainer!.Length / Time.Step;
        Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.tsg_train_part_drag, Transform);
        // Caught at full speed, it would be left behind by a camera that aims far ahead.
        if (SceneController_TSG.Instance.OrNone() is { IsDrivingInterfaceShown: true } line)
            line.UpdateCameraFocusPoint(line.cameraFocusPoint.Transform.Position with { X = camera.Transform.Position.X });
    }
}
