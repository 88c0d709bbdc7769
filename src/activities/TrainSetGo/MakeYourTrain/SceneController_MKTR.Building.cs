using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// How building begins, what each brick brings about, and how it ends.
public partial class SceneController_MKTR
{
    static TrainLightsController_TSG? Lights => TrainLightsController_TSG.Instance.OrNone();

    public void StartBuildMode()
    {
        if (Train.IsBuildMode || !IsActiveScene) return;
        Train.SetBuildMode(true);
        MainScene.ShowBuildModeUI();
        MainScene.SetDrivingInterfaceActive(false);
        Building.SetBuildMode(true);
        if (Train.NumCarts > 1) Panel.ShowBuildingCompleteButton();
        if (buildModeIntro) Run(Introduce());
        else Panel.ShowUI();
    }

    /// <summary>For a train that rolls out of the yard in the middle of building.</summary>
    public void StopBuildMode()
    {
        if (!Train.IsBuildMode) return;
        Train.SetBuildMode(false);
        MainScene.HideBuildModeUI();
        MainScene.SetDrivingInterfaceActive(true);
        MainScene.ShowNavigationUI();
        Building.SetBuildMode(false);
        Building.HandBricksToMud();
        Panel.HideBuildingCompleteButton();
    }

    // First only the engine, then the panel, and then one brick falls from the sky.
    IEnumerator<Wait> Introduce()
    {
        const float Pause = 2;
        MainScene.UpdateCameraFocusPoint(cameraFocusPointIntro.Position);
        buildModeIntro = false;
        yield return Wait.Seconds(Pause);
        if (!Train.IsBuildMode) yield break;
        Panel.ShowUI();
        yield return Wait.Seconds(Pause);
        if (Train.IsBuildMode) DropInvitation();
    }

    void DropInvitation()
    {
        const float Aside = -1.5f, Deep = 3;
        var eye = mainCamera.Transform.Position;
        var brick = Chance.Pick(invitationToPlayBricks).SpawnBrick(eye with { X = eye.X + Aside, Z = Deep });
        brick.Position = mainCamera.TopEdge(brick.Position);
        var piece = brick.The<BuildComponent>();
        piece.SetData(Building);
        Building.AddLooseBrick(piece);
        HandleItemSpawned(brick);
        PlaySound(SFX.rem_mobbi_item_appear);
    }

    void HandleItemSpawned(Transform item)
    {
        if (item.Get<AbstractTouchable>() is not { } brick) return;
        brick.OnDragBegin += CancelTimeoutWrapper;
        brick.OnDragEnd += ResetTimeoutWrapper;
        brick.OnTap += ResetTimeoutWrapper;
    }

    void HandleNumberBrickSpawned(Transform item)
    {
        if (item.Get<NumberBrick_MKTR>() is not { } brick) return;
        MainScene.PlayNumberVO(brick.Number);
        brick.OnTap += HandleNumberBrickTapped;
    }

    static void HandleNumberBrickTapped(ITouchable touchable)
    {
        if (touchable is NumberBrick_MKTR brick) MainScene.PlayNumberVO(brick.Number);
    }

    void HandleBrickAddedToBase(BuildComponent piece)
    {
        const int WholeTrain = 3;
        ResetTimeout();
        TottleBrickAddedReaction();
        if (piece is BasePlate || Train.AllCartsSpawned) return;
        if (Train.NumCarts == 1)
        {
            // The camera is about to move, and would pull it off again.
            (piece as BuildComponentProp_MKTR)?.StopDragging();
            MainScene.UpdateCameraFocusPoint(cameraFocusPointMain.Position);
            Lights?.SetLightsActive(true);
        }
        if (Train.CanSpawnNewCart)
        {
            Train.AddCart();
            if (Train.NumCarts == WholeTrain) Panel.ShowBuildingCompleteButton();
        }
        if (!Conductor.Object.IsActive && Train.NumCarts >= 2) CallConductor();
    }

    void HandleTrainTapped(ITouchable touchable)
    {
        const float Deaf = .75f;
        ResetTimeout();
        if (!Train.IsBuildMode) StartBuildMode();
        else if (Building.LooseBricks.Find(static brick => !brick.IsDragging) is { } brick)
        {
            Train.IsTappable = false;
            Sound.Play(SFX.rem_mobbi_prompt_01);
            brick.Transform.Wobble().While(() => !brick.IsDragging);
            CallAfter(Deaf, static () => Train.IsTappable = true);
        }
    }

    void HandleNavigationUiShown()
    {
        ResetTimeout();
        Train.SetBuildMode(false);
        MainScene.UpdateCameraFocusPoint(cameraFocusPointMain.Position);
        Panel.HideUI();
        Panel.HideBuildingCompleteButton();
        Building.SetBuildMode(false);
        MainScene.SetDrivingInterfaceActive(true);
        Building.HandBricksToMud();
        if (Lights is { AreLightsActive: false } lights) lights.SetLightsActive(true);
    }
}
