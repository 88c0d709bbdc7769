namespace Mobbi.Farm;

/// <summary>Extension methods that build the barn, with its doors, stalls and the light in the main doorway.</summary>
static class BarnParts
{
    // Depth of an animal's stall behind its door, in units. Large enough to hide the longest animal when the door is closed.
    public const float StallDepth = 2.8f;

    /// <summary>Adds the barn with closed doors and empty stalls.</summary>
    public static GM_Barn AddBarn(this SubScene scene, Vector3 position)
    {
        var toy = scene.Add(BarnModel.Toy, position);
        var barn = toy.Add<GM_Barn>();
        barn.doorMain = scene.AddDoor(barn, BarnModel.MainDoorway);
        barn.doorStallL = scene.AddDoor(barn, BarnModel.LeftStallDoorway);
        barn.doorStallR = scene.AddDoor(barn, BarnModel.RightStallDoorway);
        barn.doorLoft = scene.AddDoor(barn, BarnModel.LoftDoorway);
        barn.pegMainL = scene.AddStall(barn, barn.doorMain, -1.4f);
        barn.pegMainR = scene.AddStall(barn, barn.doorMain, 1.6f);
        barn.pegStallL = scene.AddStall(barn, barn.doorStallL, BarnModel.LeftStallDoorway.X);
        barn.pegStallR = scene.AddStall(barn, barn.doorStallR, BarnModel.RightStallDoorway.X + .3f);
        return barn;
    }

    /// <summary>Adds the light that shines from the main doorway.</summary>
    public static void AddDoorwayLight(this SubScene scene, Vector3 position)
    {
        var light = scene.Add<Glow>(position.Add(y: 1.8f, z: -.8f), name: "Light in the doorway");
        light.Radius = 0;
        light.Range = 7;
        light.Intensity = .8f;
    }

    static Flap AddDoor(this SubScene scene, GM_Barn barn, Doorway doorway)
    {
        var toy = scene.Add(BarnDoor.Create(doorway), new(doorway.X, doorway.SillHeight, -.35f), parent: barn.Transform);
        foreach (var leaf in doorway.Leaves)
        {
            var grip = toy.GetJoint(leaf).Object.AddChild("Grip").Add<BoxCollider>();
            grip.Size = new(doorway.LeafWidth, doorway.Height, .5f);
            grip.Centre = new((leaf == Joint.DoorLeft ? 1 : -1) * doorway.LeafWidth / 2, doorway.Height / 2, 0);
            grip.IsTrigger = true;
            // Obstacle that makes walking characters avoid the open door.
            if (doorway.SillHeight == 0)
                grip.Object.AddChild("Way barred", grip.Centre.With(y: 0)).Add<Obstacle>().Size = new(doorway.LeafWidth, .2f);
        }

        toy.Add<FarmAnimEvents>();
        var door = toy.Add<Flap>();
        door.animator = toy.Require<Animator>();
        door.OnTap += barn.TapDoor;
        return door;
    }

    static HopPeg AddStall(this SubScene scene, GM_Barn barn, Flap door, float x)
    {
        var stall = barn.Object.AddChild("Stall", new(x, .1f, StallDepth), new(0, x < 0 ? 172 : 192, 0));
        var peg = LinkToDoor(door, stall.Add<HopPeg>());
        peg.launchMark = scene.AddMarker("Threshold", peg.Transform.Position with { Y = 0, Z = 1.7f });
        return peg;
    }

    /// <summary>
    /// Makes a peg available only while a barn door is open, so that the player cannot drop anything through the closed door.
    /// </summary>
    public static T LinkToDoor<T>(Flap door, T peg) where T : BaseSnapPeg
    {
        peg.SetAvailable(false);
        door.OnOpen += _ => peg.SetAvailable(true);
        door.OnClose += _ => peg.SetAvailable(false);
        return peg;
    }
}
