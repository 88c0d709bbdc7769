namespace Mobbi.HomeSweetHome;

/// <summary>Builds the roof of the tall house, where the cat hunts the bird.</summary>
sealed class Roof(SubScene scene, Storey storey, Bird_ROOM bird)
{
    static readonly AnimatorController catController = FigureControllers.Quadruped.With("Cat of the roof",
        AnimatorState.WhenTriggered("DoTap1", AnimalMoodClips.Startled),
        AnimatorState.WhenTriggered("DoTap2", AnimalClips.Calling));

    public void Build()
    {
        using var _ = storey.Enter();
        var room = storey.AddRoom("Roof", Toy.AnimalFigure("cat"), RoomsToys.Roof, isAnimal: true);
        room.isOutdoors = true;
        scene.AddClouds();
        var cat = storey.AddPet<Cat_ROOM>(room, "cat", new(-1.2f, 0, Storey.DragZ), catController);
        scene.Add(Toy.Bench(), new(.6f, 0, .1f), scale: 1.2f).MakeCollidersTriggers().AddTapResponse(sound: "sfx_wood_knock");
        cat.bird = bird;
        cat.roof = room;
        cat.benchAttachPoint = scene.AddAttachPoint<AttachPoint>("Bench attach point", new(.6f, .5f, .05f), isSeat: false);
        room.attachpoints = [cat.benchAttachPoint];
        room.repeatedTapAction = () =>
        {
            // Does not interrupt a cat that is hunting.
            if (!cat.IsBusy) cat.TapReaction();
        };
        bird.rooftopTransform = scene.AddMarker("Chimney perch", new(2.3f, 3.4f, 1.2f));
        room.Entered += () => bird.GoToRooftop(cat.SeekBird);
        scene.Add(Toy.Sun(), new(-3.2f, 3.4f, 3.5f), scale: .9f)
            .AddTappableEffect<TappableEffect>(SFX.default_harp_gliss_short, new(0, 1, -1), BurstEffects.Glitter);
    }
}
