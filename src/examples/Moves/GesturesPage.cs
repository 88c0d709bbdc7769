namespace Toybox.Examples;

/// <summary>Gallery page of animations for hand gestures and rough-and-tumble play.</summary>
sealed class GesturesPage : MovesPage
{
    protected override void ShowClips()
    {
        Toy mei = Toy.RoundPerson(Characters.Mei);
        Toy grandpa = Toy.RoundPerson(Characters.Grandfather);
        Toy leo = Toy.Person(Characters.Leo);
        var holding = HeldItems.Give(HoldSockets.BothHands,
            Model.Create(mesh => mesh.AddBrick(width: 1, depth: 1, height: .7f)), Palette.Honey);
        foreach (var clip in (Clip[])[HandClips.Eating, HandClips.Drinking, HandClips.Lifting, BallClips.Throwing, BallClips.Catching])
            Show(grandpa, clip, yaw: 130, size: .85f, equip: holding);
        foreach (var clip in (Clip[])[BallClips.AwaitingCatch, PlaygroundClips.JumpingToSit, PlaygroundClips.PloppingDown,
            PlaygroundClips.Sliding])
            Show(mei, clip, yaw: 140, size: .85f);
        foreach (var clip in (Clip[])[DanceClips.Twisting, DanceClips.Pointing, DanceClips.Flapping])
            Show(grandpa, clip, yaw: 160, size: .85f);
        Show(mei, PlaygroundClips.HurryingToPee, yaw: 130, size: .85f);
        Show(mei, SwimmingClips.Swimming, yaw: 110, lift: .5f, size: .85f);
        Show(mei, PlaygroundClips.Climbing, yaw: 100, size: .85f);
        Show(leo, PlaygroundClips.Climbing, name: "Climbing: small figure", yaw: 100);
        Show(leo, BallClips.Catching, name: "Catching: small figure", yaw: 140);
        Show(leo, FeelingClips.Happy, name: "Happy: small figure", yaw: 165);
    }
}
