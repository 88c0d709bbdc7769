namespace Mobbi.Cars;

/// <summary>Adds the forecourt where the cars are built, with the workshop and a tree.</summary>
static class Forecourt
{
    /// <summary>Position of the car that is being built.</summary>
    public static readonly Vector3 PadPosition = new(-.15f, .06f, .3f);

    static readonly Vector3 workshopPosition = new(.6f, 0, 3.6f);

    public static void AddForecourt(this Scene scene)
    {
        scene.Add(new LandBackdrop(Pattern.Slabs(new(0xF5DDB4)), Skyline.Town(new(0xA9B6E6), new(0xC6C8F2))) { BackZ = 22 });
        scene.Add(ForecourtModels.Pad, PadPosition with { Y = 0 });
        scene.AddWorkshop();
        scene.Add(Bunting.Toy, workshopPosition);
        scene.Add(ForecourtModels.TyreStack, new(-1.05f, 0, 2.6f)).AddTapResponse(sound: "boing");
        scene.Add(Toy.Animal("puppy"), new(-1.05f, .9f, 2.45f), yaw: 200, scale: 1.1f).AddTapResponse(sound: "vo_puppy");
        scene.AddMechanic();
        scene.Add(Toy.ToolBox(Palette.Ocean), new(1.95f, 0, 2.6f), yaw: 10, scale: 1.2f).AddTapResponse(sound: "toolbox");
        scene.Add(Toy.TrafficCone(Palette.Carrot), new(-3.6f, 0, -.4f), scale: 1.2f).AddTapResponse(sound: "cone");
    }

    /// <summary>Adds a tree with a swing. Returns the peg on the swing's seat.</summary>
    public static BaseSnapPeg AddClimbingTree(this Scene scene)
    {
        var tree = scene.Add(ClimbingTree.Toy, new(-3.45f, 0, 1.4f));
        tree.AddTapResponse(sound: "leaves_rustle");
        return tree.AddChild("Tree seat", ClimbingTree.SeatPosition, new(0, 180, 0))
            .Add<BaseSnapPeg>(static peg => peg.IsSitPegForHuman = true);
    }

    /// <summary>Adds the workshop, with a wheel above its gate that spins when tapped.</summary>
    static void AddWorkshop(this Scene scene)
    {
        var workshop = scene.Add(WorkshopModel.Toy, workshopPosition);
        workshop.AddTapResponse(sound: "wood_knock", movement: "Shake");
        var sign = workshop.AddChild("Sign", WorkshopSign.Position);
        scene.Add(WorkshopSign.Wheel, parent: sign.Transform).Transform.LocalEulerAngles = new(-90, 0, 0);
        sign.Add<SphereCollider>().Radius = 1.2f;
        var spin = sign.Add<SceneObjectClickSpin>(static spin => spin.aClip = [Sound.GetClip("ratchet"), Sound.GetClip("boing")]);
        spin.aSource = sign.Add<SoundSource>();
    }

    /// <summary>Adds a mechanic who hammers in the workshop, and waves when tapped.</summary>
    static void AddMechanic(this Scene scene)
    {
        var mechanic = scene.Add(Toy.RoundPerson(Characters.Mechanic with { HatColour = Palette.Honey }), new(1.2f, 0, 2.85f), yaw: 120);
        mechanic.Require<Animator>().Controller = BuildingSiteAnimators.Mechanic;
        scene.Add(Toy.Hammer(), new(0, -.5f, 0), scale: .8f, parent: mechanic.Require(HoldSockets.RightHand).Transform);
        mechanic.AddTapResponse(sound: "vo_character_dad_hello");
    }
}
