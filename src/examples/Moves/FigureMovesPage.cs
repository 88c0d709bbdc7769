namespace Toybox.Examples;

/// <summary>Gallery page of basic figure animations: walking, sitting and holding items.</summary>
sealed class FigureMovesPage : FriendsPage
{
    static readonly Model brick = Model.Create(mesh => mesh.AddBrick(width: 2, depth: 1, height: .7f));
    static readonly Model apple = Model.Create(mesh => mesh.AddApple(Palette.Poppy));
    static readonly Model cup = Model.Create(mesh => mesh.AddCup(Palette.Ocean));
    static readonly Model guitar = Model.Create(mesh => mesh.AddGuitar(Palette.Carrot));

    protected override void ShowClips()
    {
        ShowMovement();
        ShowSitting();
        ShowHoldingItems();
    }

    void ShowMovement()
    {
        Show(noor, FigureClips.Idling);
        Show(leo, WalkingClips.Walking, yaw: 118);
        Show(noor, WalkingClips.Running, yaw: 112);
        Show(ravi, WavingClips.Waving, yaw: 170);
        Show(tom, ReactionClips.Laughing, yaw: 160, size: 1.1f);
        Show(leo, ReactionClips.Celebrating, yaw: 165);
        Show(mei, ReactionClips.Freaking, yaw: 170);
        Show(ravi, ReactionClips.Fretting, yaw: 160);
        Show(noor, JumpingClips.Hopping, yaw: 125);
        Show(leo, JumpingClips.Jumping, yaw: 112, lift: .3f);
        Show(mei, HangingClips.Hanging, yaw: 165, lift: .45f);
        Show(otto, HangingClips.Falling, yaw: 160, lift: .5f, size: 1.1f);
        Show(leo, JumpingClips.Landing, yaw: 140);
    }

    void ShowSitting()
    {
        Show(noor, JumpingClips.StandingUp, yaw: 128);
        Show(amara, SeatedClips.Sitting, yaw: 145);
        Show(mei, SeatedClips.SittingWaving, yaw: 160, configure: Sit);
    }

    void ShowHoldingItems()
    {
        Show(leo, FigureHandClips.PickingUp, yaw: 120);
        Show(ravi, WalkingClips.WalkingHolding, yaw: 125, equip: HeldItems.Give(HoldSockets.BothHands, brick, Palette.Honey));
        Show(amara, FigureHandClips.Eating, yaw: 158, equip: HeldItems.Give(HoldSockets.RightHand, apple));
        Show(tom, FigureHandClips.Drinking, yaw: 158, size: 1.1f, configure: Sit, equip: HeldItems.Give(HoldSockets.RightHand, cup));
        Show(noor, FigureHandClips.PlayingGuitar, yaw: 170, equip: HeldItems.Give(HoldSockets.Belly, guitar));
    }
}
