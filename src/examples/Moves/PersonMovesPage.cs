namespace Toybox.Examples;

/// <summary>Gallery page of animations for round characters.</summary>
sealed class PersonMovesPage : MovesPage
{
    protected override void ShowClips()
    {
        Toy granny = Toy.RoundPerson(Characters.Grandmother);
        Toy cook = Toy.RoundPerson(Characters.Cook);
        Toy farmer = Toy.RoundPerson(Characters.Farmer);
        Toy grandpa = Toy.RoundPerson(Characters.Grandfather);
        var brick = Model.Create(mesh => mesh.AddBrick(width: 2, depth: 1, height: .7f));
        Show(granny, FigureClips.Idling);
        Show(farmer, PersonClips.Walking, yaw: 118);
        Show(cook, PersonClips.Trotting, yaw: 115);
        Show(cook, WavingClips.Waving, yaw: 170);
        Show(granny, ReactionClips.Laughing, name: "Tickle", yaw: 160);
        Show(farmer, JumpingClips.Hopping, yaw: 130);
        Show(farmer, HangingClips.Hanging, yaw: 160, lift: .4f);
        Show(cook, HangingClips.Falling, yaw: 160, lift: .5f);
        Show(cook, JumpingClips.Landing, yaw: 145);
        Show(granny, SeatedClips.Sitting, yaw: 145);
        Show(grandpa, PersonClips.Riding, yaw: 130, lift: .5f);
        Show(grandpa, ReactionClips.Farting, yaw: 130);
        Show(farmer, PersonClips.WalkingHolding, yaw: 130, equip: HeldItems.Give(HoldSockets.BothHands, brick, Palette.Honey));
        Show(farmer, PersonClips.PuttingDown, yaw: 125);
        Show(grandpa, ReactionClips.Celebrating, yaw: 165);
    }
}
