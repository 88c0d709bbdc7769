using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Introduction to building with bricks, for the first time that the player builds a train.</summary>
sealed class BuildingIntroduction(SceneController_MKTR yard)
{
    // Time between two steps of the introduction, in seconds.
    const float Pause = 2;

    // X coordinate of the first brick, relative to the camera.
    const float BrickOffsetX = -1.5f;

    // Z coordinate of the first brick.
    const float BrickZ = 3;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>
    /// Coroutine that plays the introduction: it first shows only the engine, then opens the brick shelf, and finally drops a first brick.
    /// </summary>
    public IEnumerator<Wait> Play()
    {
        SceneController_TSG.Instance.UpdateCameraFocusPoint(yard.cameraFocusPointIntro.Position);
        yard.buildModeIntro = false;
        yield return Wait.Seconds(Pause);
        if (!Train.IsBuildMode) yield break;
        yard.brickBuildingUI.ShowUI();
        yield return Wait.Seconds(Pause);
        if (Train.IsBuildMode) DropInvitationBrick();
    }

    void DropInvitationBrick()
    {
        var camera = Camera.GetCameraOf(yard);
        var eye = camera.Transform.Position;
        var brick = GameRandom.Pick(yard.invitationToPlayBricks).SpawnBrick(eye with { X = eye.X + BrickOffsetX, Z = BrickZ });
        brick.Position = camera.GetTopEdge(brick.Position);
        var component = brick.Require<BuildComponent>();
        component.SetData(yard.brickBuildingController);
        yard.brickBuildingController.AddLooseBrick(component);
        PlaySound(SFX.rem_mobbi_item_appear);
    }
}
