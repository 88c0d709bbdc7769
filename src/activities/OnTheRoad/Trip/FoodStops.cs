using static Mobbi.OnTheRoad.RoadStopParts;

namespace Mobbi.OnTheRoad;

/// <summary>Builder for the two roadside stops with food: a snack bar with a horse, and an ice cream stand with a radio.</summary>
sealed class FoodStops(Scene scene, RoadStopParts parts, SceneObject root)
{
    static readonly Vector3 standPosition = new(2.2f, 0, 4.6f);

    /// <summary>Adds the roadside stop with the snack bar and the horse.</summary>
    public RoadStop AddSnackBar()
    {
        var stop = parts.AddStop("Snack bar");
        var stand = AddStand(stop, Palette.Poppy, Characters.Cook,
            AddFood(Toy.Burger(), Palette.Straw, Palette.Leaf),
            AddFood(Toy.PizzaSlice(), Palette.Honey, Palette.Poppy),
            AddFood(Toy.Banana(), Palette.Honey, Palette.Milk));
        stop.loo = parts.AddLoo(stop);
        stand.loo = stop.loo;
        stand.horse = AddHorse(stop, new(5.15f, 0, 2.45f));
        return stop;
    }

    RoadAnimal AddHorse(RoadStop stop, Vector3 position)
    {
        var sceneObject = stop.Object.AddChild("Horse", position);
        return sceneObject.Add<RoadAnimal>(animal =>
        {
            var horse = scene.Add(Toy.Animal("horse"), default, yaw: 215, scale: 1.05f, sceneObject.Transform);
            horse.Require<Animator>().Controller = RoadAnimators.RoadsideAnimal;
            animal.options = [horse];
            animal.callSounds = [VO.or_checkup_horse];
            animal.eatParticle = AddCrumbs(sceneObject);
            animal.Object.AddTapInput();
        });
    }

    ParticleSystem AddCrumbs(SceneObject animal)
    {
        var crumbs = scene.Add(ParticleEffect.Splash, new(-.5f, .75f, -.9f), scale: .85f, parent: animal.Transform)
            .Require<ParticleSystem>();
        crumbs.Loops = false;
        crumbs.PlaysOnStart = false;
        return crumbs;
    }

    /// <summary>Adds the roadside stop with the ice cream stand and the radio.</summary>
    public RoadStop AddIceCreamStand()
    {
        var stop = parts.AddStop("Ice cream");
        var stand = AddStand(stop, Palette.Ocean, Characters.IceSeller,
            AddFood(Toy.IceCream(), Palette.Blossom, Palette.Milk),
            AddFood(Toy.IceLolly(), Palette.Poppy, Palette.Honey),
            AddFood(Toy.Doughnut(), Palette.Blossom, Palette.Straw));
        AddRadio(stand);
        scene.Add(Toy.Parasol(), new(5, 0, 5.3f), parent: stop.Transform).AddTapResponse(SFX.default_spring_01);
        stop.loo = parts.AddLoo(stop);
        stand.loo = stop.loo;
        return stop;
    }

    /// <summary>Adds a radio to the counter of a food stand.</summary>
    void AddRadio(RoadFoodStand stand)
    {
        var radio = scene.Add(Toy.Radio(Palette.Poppy), new(1.9f, 1.9f, -.2f), yaw: -12, scale: .62f, stand.Transform);
        radio.Add<Radio>(component => component.GodRays = [AddEffect(BurstEffects.Glitter), AddEffect(Radios.Notes)]);

        ParticleSystem AddEffect(ParticleEffect effect)
        {
            var particles = scene.Add(effect, new(0, 1, -.6f), scale: 1.1f, parent: radio.Transform).Require<ParticleSystem>();
            particles.Loops = false;
            particles.Prewarms = false;
            particles.PlaysOnStart = false;
            particles.Duration = 2;
            return particles;
        }
    }

    RoadFoodStand AddStand(RoadStop stop, Colour stripe, Appearance seller, params BaseProp[] food)
    {
        var counter = scene.Add(TripToys.CreateSnackBar(stripe), standPosition, yaw: 0, parent: stop.Transform);
        stop.foodStand = counter.Add<RoadFoodStand>(stand =>
        {
            stand.foodList = [.. food];
            stand.foodPoint = AddAttachPoint(counter, "Food attach point", new(-1.1f, 1.92f, -.45f), isSeat: false);
            stand.waitPosition = AddMarker(counter, "Waiting position", new(-1, 0, -2.6f));
            stand.stoolFront = AddMarker(stop.Object, "Stool-side position", standPosition + new Vector3(-.1f, 0, -2.3f));
            stand.seller = AddSeller(stop, seller);
            // The first traveller takes the far stool, so that the second one does not have to pass.
            stand.stools = [AddStool(stop, stripe, new(2.1f, 0, -1.5f)), AddStool(stop, stripe, new(.9f, 0, -.9f))];
        });
        return stop.foodStand;
    }

    RoadFig AddSeller(RoadStop stop, Appearance appearance)
    {
        var person = scene.Add(Toy.Person(appearance), standPosition + new Vector3(.5f, .3f, .5f), yaw: 180, parent: stop.Transform);
        return person.AddFigure<RoadFig>(static figure => figure.IsTouchable = false);
    }

    AttachPoint AddStool(RoadStop stop, Colour colour, Vector3 offset)
    {
        var stool = scene.Add(Toy.Stool(colour), standPosition + offset, parent: stop.Transform);
        return AddAttachPoint(stool, "Seat", new(0, .84f, 0), isSeat: true);
    }

    /// <summary>Adds an inactive prefab of a food item. Its crumbs have random colours between the two given colours.</summary>
    BaseProp AddFood(Toy design, Colour crumbColour1, Colour crumbColour2)
    {
        const HoldPosition EitherHand = HoldPosition.LeftHand | HoldPosition.RightHand;
        var food = scene.Add(design, scale: 1.5f, parent: root.Transform).AddProp<Food>(EitherHand, meal =>
        {
            meal.numBitesRequiredToConsume = 3;
            meal.color1 = crumbColour1;
            meal.color2 = crumbColour2;
        });
        food.Object.IsActive = false;
        return food;
    }
}
