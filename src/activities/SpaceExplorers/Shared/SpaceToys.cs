namespace Mobbi.SpaceExplorers;

/// <summary>What several places show, ready to be added.</summary>
static class SpaceToys
{
    public static readonly InteractiveToy Shuttle = new("Shuttle", static sceneObject =>
    {
        var hull = sceneObject.AddChild("Hull");
        hull.AddRenderer(ShuttleModels.Hull);
        hull.AddPart("Fins", ShuttleModels.Fins);
        var glass = hull.AddChild("Window", new(ShuttleModels.WindowX, 0, -1.62f)).AddRenderer(ShuttleModels.Glass);
        glass.Role = RenderRole.Transparent;
        glass.Opacity = .16f;

        var cabin = hull.AddChild("Cabin", new(ShuttleModels.WindowX, 0, 0));
        var flame = hull.AddChild("Flame", new(ShuttleModels.TailX - .4f, 0, 0));
        flame.Add<ShuttleFire>().tongues = [.. ShuttleModels.FlameTongues
            .Select((tongue, i) => flame.AddPart("Tongue", tongue, new(0, 0, -.72f * i)).Transform)];

        sceneObject.Touchable(new(9.6f, 4, 4), new(.2f, 0, 0));
        sceneObject.Add<SpaceShuttle>(shuttle =>
        {
            shuttle.hull = hull.Transform;
            shuttle.doorLeft = AddDoor(hull, "Left door", ShuttleModels.DoorUp, 1);
            shuttle.doorRight = AddDoor(hull, "Right door", ShuttleModels.DoorDown, -1);
            shuttle.pegCargoDock = hull.AddChild("Cargo dock", new(ShuttleModels.DoorX, 0, -2)).Add<SpaceShuttleSnapPeg>();
            shuttle.cargoThrowTarget = hull.AddChild("Throw target", new(ShuttleModels.DoorX, 0, 0)).Transform;
            shuttle.fireBrick = flame;
            shuttle.malePilot = Pilot(cabin, PilotType.Male);
            shuttle.femalePilot = Pilot(cabin, PilotType.Female);
            shuttle.pugPilot = Pilot(cabin, PilotType.Pug);
            shuttle.puffParticles = [AddPuff(sceneObject)];
        });
    });

    /// <summary>A shooting star and a meteor that cross the sky now and then.</summary>
    public static void AddFlybys(Scene sky, float z)
    {
        var star = sky.Add<ShootingStar>(new(0, 0, z));
        star.nestedTransform = star.Object.AddChild("Star").WithModel(SkyModels.ShootingStar).Transform;
        AddTrail(star.nestedTransform, new(0xFFF0A8), .22f);

        var meteor = sky.Add<MeteorWithTrail>(new(0, 0, z + 1));
        meteor.nestedTransform = meteor.Object.AddChild("Meteor").Transform;
        meteor.rock = meteor.nestedTransform.Object.AddChild("Rock").WithModel(SkyModels.Rock).Transform;
        AddTrail(meteor.nestedTransform, new(0xFF9B3D), .5f);
    }

    /// <summary>
    /// A finger that misses what floats about strews sparks. Only in the lower half of the picture: a swipe across the upper one turns the
    /// page.
    /// </summary>
    public static void AddStardust(Scene sky)
    {
        var air = sky.Add("Stardust", new(0, -10, 2));
        air.Touchable(new Vector3(60, 20.5f, .1f));
        air.Add<ParticleFloor>().pattern = Pattern.Plain(Palette.Night) with { GroundParticles = GroundParticles.Sparkles };
    }

    /// <summary>Paper that flies up each time it is switched on.</summary>
    public static SceneObject AddConfetti(Scene scene, Vector3 position, Transform? parent = null)
    {
        var party = scene.Add("Confetti", position, parent: parent);
        foreach (float sideOffset in (ReadOnlySpan<float>)[-1, 1])
        {
            var cannon = scene.Add(ParticleEffect.Confetti, new(sideOffset * .4f, 0, 0), parent: party.Transform);
            cannon.Transform.Forward = new(sideOffset * .35f, 1, 0);
            cannon.Require<ParticleSystem>().PlaysOnStart = true;
        }
        party.IsActive = false;
        return party;
    }

    static void AddTrail(Transform parent, Colour colour, float width)
    {
        var tail = new SceneObject("Tail", parent).Add<TrailRenderer>();
        tail.Colour = colour;
        tail.Width = width;
    }

    /// <summary>Far from any ground: it throws no shadow, and none falls on its pilot.</summary>
    public static SpaceShuttle WithoutShadows(this SpaceShuttle shuttle)
    {
        foreach (var part in shuttle.Object.GetAllBelow<Renderer>(inactive: true))
            if (part.Role == RenderRole.Toy) part.Role = RenderRole.Backdrop;
        return shuttle;
    }

    // It hangs on the edge away from the middle, and its y runs along that edge.
    static Transform AddDoor(SceneObject hull, string name, Model leaf, float side)
    {
        Vector3 hinge = new(ShuttleModels.DoorX, side * ShuttleModels.DoorHeight, -1.45f);
        var frame = hull.AddChild($"{name}'s edge", hinge, new(0, 0, -90));
        var door = frame.AddChild(name);
        door.AddPart("Leaf", leaf, new Vector3(hinge.Y, -hinge.X, -hinge.Z), new(0, 0, 90));
        return door.Transform;
    }

    static ShuttlePilot Pilot(SceneObject cabin, PilotType type)
    {
        var person = Toy.RoundPerson(Crew.AppearanceOf(type) with { Hat = Hat.SpaceCabin })
            .Instantiate(cabin.Transform, new(-.05f, -1.86f, .1f), yaw: 155, isActive: false);
        person.Name = $"{type} pilot";
        person.Transform.LocalScale = new(1.03f);
        person.Untouchable();
        person.WithHead<MobbiCharacterHead>(static head =>
        {
            // Through a round window one is to see a face, and neither ear nor chin.
            head.lookRangeMaxAngle = 12;
            head.lookRangeMax = head.lookRangeMax with { Y = head.lookRangeMin.Y };
        });
        if (type != PilotType.Pug) person.WithFace<MobbiHumanFace>();
        else person.Add<MobbiAnimalEyes>(eyes => eyes.animator = person.Require<Animator>());
        return person.Add<ShuttlePilot>();
    }

    static ParticleSystem AddPuff(SceneObject sceneObject)
    {
        var puff = new SceneObject("Puff", sceneObject.Transform);
        puff.Transform.LocalPosition = new(ShuttleModels.TailX - .6f, 0, 0);
        puff.Transform.Forward = -Vector3.UnitX;
        return puff.Add<ParticleSystem>(static system =>
        {
            system.Model = ParticleArt.Puff;
            system.StartColours = [new Colour(0xB7E07A), new Colour(0xDDF2A8)];
            system.Loops = false;
            system.PlaysOnStart = false;
            system.Rate = 0;
            system.Duration = .3f;
            system.Bursts.Add(new(0, 9));
            system.Bursts.Add(new(.15f, 6));
            system.Shape = EmissionShape.Cone(40, .4f);
            system.Speed = (2, 6);
            system.Size = (1.2f, 2.2f);
            system.Drag = 2.4f;
            system.Lifetime = (.8f, 1.3f);
            system.SizeOverLife = KeyCurve.Linear((0, .3f), (.25f, 1), (1, 0));
        });
    }
}
