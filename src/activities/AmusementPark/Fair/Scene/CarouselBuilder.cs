namespace Mobbi.AmusementPark;

/// <summary>Builder for the carousel, which the player turns directly or with a crank.</summary>
sealed class CarouselBuilder(SubScene scene)
{
    static readonly Vector3 carouselPosition = new(.2f, 0, -1.4f);

    public HorseCarousel Build()
    {
        var toy = AddCarouselModel();
        var rotor = toy.GetOrAddJointHandle(Joint.Rotor).Object;
        AddCarouselTouchAreas(rotor);
        var ride = AddGear(rotor, teeth: 36);
        // The horses face anticlockwise, seen from above.
        ride.tapSpinVelocity *= -1;
        AddCrank(ride);
        var seats = toy.AddAttachPoints();
        Transform[] horses = [.. seats.Select(static seat => seat.Transform.Parent!)];
        foreach (var horse in horses) horse.Object.AddTouchArea(.55f, new(0, .1f, 0));
        return toy.Add<HorseCarousel>(carousel =>
        {
            carousel.ride = ride;
            // Visitors take the last free seat. The first seat is at the front, where the rider's face is visible.
            carousel.spots = [seats[^1], .. seats.SkipLast(1)];
            carousel.horses = horses;
            // Visitors take the last free exit, from which their way to the food stand does not lead through others.
            carousel.exits =
            [
                scene.AddPoint("Carousel exit", carouselPosition + new Vector3(1, 0, -4.6f)),
                scene.AddPoint("Carousel exit", carouselPosition + new Vector3(-1.2f, 0, -4.2f)),
            ];
        });
    }

    // Adds the carousel without its animation and its colliders, because the player turns and touches its parts.
    SceneObject AddCarouselModel()
    {
        var carousel = scene.Add(Toy.Carousel(new(0xE2574C), new(0xF7C873)), carouselPosition, scale: 1.45f);
        carousel.Get<Animator>()?.Remove();
        foreach (var collider in carousel.GetAllInChildren<Collider>(includeInactive: true)) collider.Remove();
        return carousel;
    }

    // Adds separate touch areas for the carousel's floor, roof and axle, so that the player can touch the riders between them.
    static void AddCarouselTouchAreas(SceneObject rotor)
    {
        rotor.AddTouchArea(new Vector3(8.4f, .5f, 8.4f), new(0, 0, 0));
        rotor.AddTouchArea(new Vector3(8.6f, 2, 8.6f), new(0, 5.6f, 0));
        rotor.AddTouchArea(new Vector3(1.6f, 5, 1.6f), new(0, 2.5f, 0));
    }

    static Gear AddGear(SceneObject sceneObject, int teeth) => sceneObject.Add<Gear>(gear =>
    {
        gear.teeth = teeth;
        gear.soundGroupId = "carousel_loop";
    });

    // Adds a small gear next to the carousel, with which the player can turn the ride.
    void AddCrank(Gear ride)
    {
        var crank = scene.Add(TeacupToys.SmallGear, carouselPosition + new Vector3(-2.7f, 0, -3.1f), name: "Crank");
        crank.AddTouchArea(new Vector3(4, 1.6f, 4), new(0, .6f, 0));
        var crankGear = AddGear(crank, TeacupToys.SmallGearTeeth);
        ride.connected = [crankGear];
        crankGear.connected = [ride];
    }
}
