namespace Mobbi.HomeSweetHome;

/// <summary>Builds the bathroom of the tall house, where the mother waits for her son.</summary>
sealed class Bathroom(SubScene scene, Storey storey)
{
    static readonly Colour aqua = new(0xA6E3DE);

    public void Build()
    {
        using var _ = storey.Enter();
        var room = storey.AddRoom("Bathroom", Toy.Person(Family.Son), RoomsToys.CreateStorey(aqua));
        scene.AddWallAndFloor(
            Pattern.Waves(aqua, aqua.Mix(Palette.Milk, .35f)),
            Pattern.Tiles(aqua.Mix(Palette.Sky, .4f)),
            Pattern.Checks(new(0x8CCFD4), new(0xE2F6F4)),
            new WallWindow(-2, Width: 3, Height: 3, SillHeight: 4.8f) { Panes = (1, 1) });
        var mother = storey.AddResident<RoomTottle>(room, Family.Mom, 1.9f, yaw: 195);
        var kid = storey.AddResident<RoomTottle>(room, Family.Son, -.9f, yaw: 170);

        var shower = AddShower();
        var sink = AddSink();
        var toilet = AddToilet(room, mother, kid, sink);
        scene.Add(Toy.ToiletPaper(), new(-3.9f, 1.1f, 1.2f)).AddTapResponse(sound: "sfx_paper_rustle");

        room.attachpoints = [toilet.toiletAttachpoint, shower.showerAP];
        room.Exited += toilet.EndStory;
        room.Exited += shower.TurnOffShower;
        room.mainProp = AddRubberDuck(room);
    }

    RoomProp AddRubberDuck(CameraIntrestPoint_ROOM bathroom)
    {
        var rubberDuck = new InteractiveToy("Rubber duck", static sceneObject =>
        {
            // The duck is held low, so that it does not hide the figure's face.
            Toy.RubberDuck().Instantiate(sceneObject.Transform, new(0, -.7f, 0), yaw: 180).DisableColliders();
            sceneObject.AddTouchArea(new Vector3(1, 1.2f, 1.2f), new(0, -.1f, 0));
        });
        const float Height = .455f;
        var duck = storey.AddProp<RoomProp>(bathroom, rubberDuck, new(-3.5f, Height, Storey.DragZ), yaw: 180, scale: 1.3f,
            configure: static prop => prop.groundLevel += Height);
        duck.Object.AddTapResponse(sound: "sfx_hh_squeaky_toy");
        return duck;
    }

    Shower_ROOM AddShower()
    {
        var shower = scene.Add(Toy.Shower(Palette.Poppy), new(3.05f, 0, 1)).Add<Shower_ROOM>();
        Storey.AddTapInput(shower.Object);
        shower.water = scene.AddBurst(ParticleEffect.Rain, new(0, 4, 0), shower.Transform, scale: .22f);
        shower.showerAP = scene.AddAttachPoint<AttachPoint>("Shower attach point", new(3.05f, .15f, .9f), isSeat: false);
        return shower;
    }

    Sink_ROOM AddSink()
    {
        var sink = scene.Add(Toy.WashBasin(Palette.Milk), new(.75f, 0, 1.35f), scale: 1.25f).Add<Sink_ROOM>();
        Storey.AddTapInput(sink.Object);
        sink.emmiter = scene.Add<GameObjectParticleBurstEmitter>(new(.75f, 1.15f, .9f), name: "Bubbles");
        var bubble = SubScene.MakeTemplate(scene.Add("Bubble")).AddPoppableBubble<PoppableBubble_ROOM>(width: 4);
        bubble.floatUpDistance = (1.2f, 2.6f);
        sink.emmiter.particlePrefab = bubble.Object;
        sink.usingSinkVFX = scene.AddBurst(ParticleEffect.Fountain, new(0, 1.7f, .1f), sink.Transform, scale: .22f);
        scene.Add(Toy.Mirror(), new(.75f, 2.3f, RoomWalls.BackZ - .1f)).AddTapResponse(sound: "sfx_sparkle");
        return sink;
    }

    Toilet_ROOM AddToilet(CameraIntrestPoint_ROOM bathroom, RoomTottle mother, RoomTottle kid, Sink_ROOM sink)
    {
        var toilet = scene.Add(Toy.Toilet(Palette.Poppy), new(-2.9f, 0, 1.1f), yaw: -12, scale: 1.2f).Add<Toilet_ROOM>();
        Storey.AddTapInput(toilet.Object);
        AddPlaces(toilet);
        toilet.mother = mother;
        toilet.whistlingNotes = scene.AddBurst(Radios.Notes, new(-.5f, 2.3f, 0), mother.Transform, scale: .6f);
        toilet.kid = kid;
        toilet.sink = sink;
        toilet.bathroom = bathroom;
        toilet.confetti = AddConfettiForStory();
        return toilet;
    }

    /// <summary>Adds the attach point on the toilet, and the mother's and son's positions for the toilet sequence.</summary>
    void AddPlaces(Toilet_ROOM toilet)
    {
        toilet.toiletAttachpoint = scene.AddAttachPoint<AttachPoint>("Toilet seat", new(-2.9f, .62f, .95f), yaw: 168);
        toilet.toiletJumpOffTransform = scene.AddMarker("Toilet jump-off point", new(-2.6f, 0, -.25f));
        toilet.motherWaitingPointTransform = scene.AddMarker("Mother waiting position", new(1, 0, Storey.DragZ));
        toilet.sinkMomTransform = scene.AddMarker("Mother basin position", new(1.4f, 0, .55f));
        toilet.sinkKidTransform = scene.AddMarker("Child basin position", new(.25f, 0, .55f));
    }

    /// <summary>
    /// Adds confetti cannons for the toilet sequence. They are aligned with the screen edges when fired, not on arrival in the sub-scene.
    /// </summary>
    CelebrationConfetti AddConfettiForStory()
    {
        var confetti = scene.AddConfettiCannons();
        scene.Arrived -= confetti.HandleOnTransitionComplete;
        return confetti;
    }
}
