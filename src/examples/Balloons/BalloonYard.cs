using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.Update2024;

namespace Toybox.Examples;

/// <summary>Example scene with three figures and a row of balloons. Two balloons are enough to lift a figure off the ground.</summary>
sealed class BalloonYard : SubScene
{
    // Z coordinate of the plane in which figures and balloons are dragged, in front of the stumps.
    const float FrontZ = -1;

    static readonly Appearance[] friends = [Characters.Leo, Characters.Amara, Characters.Tom];

    static readonly Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom];

    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Trees()));
        List<AttachPoint> hands = [];
        foreach (var (i, appearance) in friends.Index())
        {
            var friend = AddFigure<MobbiTottle>(appearance, new(4 * i - 4, 0, FrontZ));
            friend.Add<BalloonHoldingBehaviorUpdate2024>();
            hands.AddRange(friend.Object.GetAllInChildren<PropHoldPoint>(includeInactive: true));
        }
        var balloon = AddBalloon();
        for (int i = 0; i < 4; i++)
        {
            var stump = Add(Toy.Stump(), new(4 * i - 6, 0, 2));
            var supply = stump.Add<BalloonSupply>();
            supply.balloon = balloon;
            supply.place = AddAttachPoint<AttachPoint>("Top", new(0, .84f, 0), yaw: 0, isSeat: false, parent: stump.Transform);
            supply.hands = hands;
        }
    }

    /// <summary>Adds the inactive balloon prefab that is instantiated for each balloon.</summary>
    BaseProp AddBalloon()
    {
        var toy = MakeTemplate(Add(Toy.Balloon(Palette.Milk), name: "Balloon"));
        var balloon = toy.AddProp<Balloon>(HoldPosition.LeftHand | HoldPosition.RightHand);
        balloon.draggingPlane = new(0, 0, FrontZ);
        balloon.returnToOrigin = false;
        balloon.Require<Balloon>().balloonColors = [.. colours];
        return balloon;
    }
}
