namespace Mobbi.SpaceExplorers;

/// <summary>Prefab of the shuttle with its doors, flame and pilots, for all sub-scenes of the SpaceExplorers play set.</summary>
static class ShuttleToy
{
    public static readonly InteractiveToy Shuttle = new("Shuttle", static sceneObject =>
    {
        var hull = sceneObject.AddChild("Hull");
        hull.AddRenderer(ShuttleModels.Hull);
        hull.AddPart("Fins", ShuttleModels.HullFittings);
        var glass = hull.AddChild("Window", new(ShuttleModels.WindowX, 0, -1.62f)).AddRenderer(ShuttleModels.Glass);
        glass.Role = RenderRole.Transparent;
        glass.Opacity = .16f;

        var cabin = hull.AddChild("Cabin", new(ShuttleModels.WindowX, 0, 0));
        var flame = hull.AddChild("Flame", new(ShuttleModels.TailX - .4f, 0, 0));
        flame.Add<ShuttleFire>().tongues = AddFlameTongues(flame);

        sceneObject.AddTouchArea(new(9.6f, 4, 4), new(.2f, 0, 0));
        sceneObject.Add<SpaceShuttle>(shuttle =>
        {
            shuttle.hull = hull.Transform;
            shuttle.doorLeft = AddDoor(hull, "Left door", ShuttleModels.UpperDoor, side: 1);
            shuttle.doorRight = AddDoor(hull, "Right door", ShuttleModels.LowerDoor, side: -1);
            shuttle.pegCargoDock = hull.AddChild("Cargo dock", new(ShuttleModels.DoorX, 0, -2)).Add<SpaceShuttleSnapPeg>();
            shuttle.cargoThrowTarget = hull.AddChild("Throw target", new(ShuttleModels.DoorX, 0, 0)).Transform;
            shuttle.fireBrick = flame;
            shuttle.malePilot = AddPilot(cabin, PilotType.Male);
            shuttle.femalePilot = AddPilot(cabin, PilotType.Female);
            shuttle.pugPilot = AddPilot(cabin, PilotType.Pug);
            shuttle.puffParticles = [AddPuff(sceneObject)];
        });
    });

    static Transform[] AddFlameTongues(SceneObject flame)
    {
        const float TongueDistance = .72f;
        return [.. ShuttleModels.FlameTongues.Select((model, i) =>
            flame.AddPart("Tongue", model, new(0, 0, -TongueDistance * i)).Transform)];
    }

    /// <summary>Stops the shuttle from casting and receiving shadows, for sub-scenes where it is far above the ground.</summary>
    public static SpaceShuttle WithoutShadows(this SpaceShuttle shuttle)
    {
        foreach (var renderer in shuttle.Object.GetAllInChildren<Renderer>(includeInactive: true))
            if (renderer.Role == RenderRole.Toy) renderer.Role = RenderRole.Backdrop;
        return shuttle;
    }

    /// <summary>Adds a cargo door to the shuttle's hull. It opens by rotating about its local y-axis, which lies along the hinge.</summary>
    /// <param name="side">Door to add: 1 for the upper one, -1 for the lower one.</param>
    static Transform AddDoor(SceneObject hull, string name, Model model, float side)
    {
        Vector3 hinge = new(ShuttleModels.DoorX, side * ShuttleModels.HingeDistance, -1.45f);
        var frame = hull.AddChild($"{name} hinge", hinge, new(0, 0, -90));
        var door = frame.AddChild(name);
        door.AddPart("Leaf", model, new Vector3(hinge.Y, -hinge.X, -hinge.Z), new(0, 0, 90));
        return door.Transform;
    }

    static ShuttlePilot AddPilot(SceneObject cabin, PilotType type)
    {
        var figure = Toy.RoundPerson(Crew.GetAppearance(type) with { Hat = FullHelmets.SpaceCabin })
            .Instantiate(cabin.Transform, new(-.05f, -1.86f, .1f), yaw: 155, isActive: false);
        figure.Name = $"{type} pilot";
        figure.Transform.LocalScale = new(1.03f);
        figure.DisableColliders();
        figure.AddHeadController<MobbiCharacterHead>(static head =>
        {
            // The range of the head is small, so that the face stays visible in the round window.
            head.lookRangeMaxAngle = 12;
            head.lookRangeMax = head.lookRangeMax with { Y = head.lookRangeMin.Y };
        });
        if (type != PilotType.Pug) figure.AddFaceController<MobbiHumanFace>();
        else figure.Add<MobbiAnimalEyes>(eyes => eyes.animator = figure.Require<Animator>());
        return figure.Add<ShuttlePilot>();
    }

    static ParticleSystem AddPuff(SceneObject shuttle)
    {
        var puff = new SceneObject(name: "Puff", shuttle.Transform);
        puff.Transform.LocalPosition = new(ShuttleModels.TailX - .6f, 0, 0);
        puff.Transform.Forward = -Vector3.UnitX;
        return puff.Add<ParticleSystem>(static system =>
        {
            system.Model = ParticleArt.Puff;
            system.StartColourChoices = [new Colour(0xB7E07A), new Colour(0xDDF2A8)];
            system.Loops = false;
            system.PlaysOnStart = false;
            system.Rate = 0;
            system.Duration = .3f;
            system.Bursts.Add(new(0, 9));
            system.Bursts.Add(new(.15f, 6));
            system.Shape = EmissionShape.Cone(angle: 40, radius: .4f);
            system.Speed = (2, 6);
            system.Size = (1.2f, 2.2f);
            system.Drag = 2.4f;
            system.Lifetime = (.8f, 1.3f);
            system.SizeOverLife = KeyframeCurve.Linear((0, .3f), (.25f, 1), (1, 0));
        });
    }
}
