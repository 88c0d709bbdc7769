namespace Mobbi.FestiveFun;

/// <summary>Brick building on the plinth in the living room. Once it has enough bricks, presents come down the chimney.</summary>
public sealed class BrickBuilding_DECK : BrickBuilding
{
    // Maximum number of bricks in the building at which no presents come, including the plinth.
    const int MaxBricksWithoutGifts = 5;

    static SceneController_DECK Room => SceneController_DECK.Instance;

    public override void AnchorBrick(KiroBrick brick)
    {
        base.AnchorBrick(brick);
        if (AnchoredKiroBricks.Count > MaxBricksWithoutGifts) Room.HasEnoughBricksInPlinth();
    }

    public override void OnBrickDragBegin(KiroBrick brick) => Room.CancelTimeout();

    public override void OnBrickPointerUp(KiroBrick brick) => Room.ResetTimeout();

    public override void PlayClickedAudio(Transform? target = null) => Sound.PlayIfIdle(SFX.default_brick_click_01, target);

    public override void PlayUnclickedAudio(Transform? target = null) => Sound.PlayIfIdle(SFX.default_brick_un_click, target);

    public override void ClickedOnHoover()
    {
        Room.HasClickedHooverButton();
        Sound.PlayIfIdle(SFX.fe_hoover_oneshot);
        base.ClickedOnHoover();
    }
}
