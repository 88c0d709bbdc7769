namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Extension methods that add the staff of the baggage hall: the truck driver, and the flight attendant at the conveyor belt.
/// </summary>
static class StaffSetup
{
    static readonly AnimatorController controller = AnimalControllers.Person.WithAliases("WaveLoop = isWaving", "ShakeOff = Shake");

    public static CartDriver AddDriver(this Scene scene, LoadsOfLuggageController game)
    {
        var truck = game.luggageTruck;
        var driver = scene.AddStaffMember<CartDriver>(Characters.Worker, truck.Transform.Position, yaw: 240,
            voicePrefix: AirplaneSounds.GetVoicePrefix(Characters.Worker));
        truck.cartDriver = driver;
        driver.game = game;
        driver.luggageTruck = truck;
        driver.truckSnapPeg = truck.Object.AddPeg("Driver's seat", new(.4f, 1.25f, 0), yaw: 245, isSeat: true);
        driver.lookForwardSpot = truck.Object.AddChild("Road ahead", new(-12, 3, -2)).Transform;
        driver.dragOffset = -2.6f;
        driver.walkMaxSpeed = 3;
        driver.autoTurnToCamera = false;
        return driver;
    }

    public static SecondaryAdult AddSecondaryAdult(this Scene scene, LoadsOfLuggageController game)
    {
        Vector3 position = new(4.75f, LuggageScene.FloorY, -1.15f);
        var secondaryAdult = scene.AddStaffMember<SecondaryAdult>(Characters.FlightAttendant, position, yaw: 215, voicePrefix: "FVO");
        var pegs = game.conveyorBelt.conveyorBeltSnapPegs;
        secondaryAdult.loadsOfLuggageController = game;
        secondaryAdult.conveybeltStartThrowPegs = pegs[1..3];
        secondaryAdult.startConveyorBeltThrowPeg = secondaryAdult.conveybeltStartThrowPegs[^1];
        secondaryAdult.conveybeltEndThrowPegs = pegs[4..6];
        secondaryAdult.endConveyorBeltThrowPeg = secondaryAdult.conveybeltEndThrowPegs[^1];
        var hands = secondaryAdult.Object.Require(HoldSockets.BothHands);
        secondaryAdult.heldPosition = hands.AddChild("Held", new(0, -.8f, .5f), new(0, 90, 0)).Transform;
        var splash = scene.Add(ParticleEffect.Splash, new(0, 2.6f, 0), scale: 1.5f, parent: secondaryAdult.Transform);
        secondaryAdult.shakeOffWaterParticles = splash.Require<ParticleSystem>();
        return secondaryAdult;
    }

    static T AddStaffMember<T>(this Scene scene, Appearance appearance, Vector3 position, float yaw, string voicePrefix)
        where T : Human, new()
    {
        var person = scene.Add(Toy.RoundPerson(appearance), position, yaw).MakeCollidersTriggers();
        person.Require<Animator>().Controller = controller;
        var human = person.AddCharacter<T>();
        human.floorLevel = LuggageScene.FloorY;
        human.hiClip = Sound.GetClip($"{voicePrefix}_Hello");
        return human;
    }
}
