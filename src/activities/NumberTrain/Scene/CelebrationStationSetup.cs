namespace Mobbi.NumberTrain;

/// <summary>
/// Adds the party station: a square at dusk with a kiosk, lanterns, a chair, and props that the player can give to the riders.
/// </summary>
static class CelebrationStationSetup
{
    /// <summary>Z coordinate of the party props on the ground.</summary>
    public const float FrontZ = -3.6f;

    /// <summary>Z coordinate of a party prop while the player drags it.</summary>
    public const float CarriedZ = -3.2f;

    /// <summary>Adds the scenery and the props of the party, and the large balloon of the numbers station.</summary>
    public static void AddParty(this Scene scene, CelebrationStation station, NumbersStation numbers)
    {
        station.balloonPrefab = scene.AddBalloon();
        station.cakePrefab = scene.AddCake();
        scene.AddKiosk(station);
        AddChair(scene, station);
        AddCakeTable(scene, station);
        // The left balloon is behind the riders.
        station.balloonPositions = [new(-4.4f, 0, -2), new(3.45f, 0, FrontZ + .6f)];

        var presents = new PartyPresents(scene, station);
        presents.AddConfettiPresent();
        var bubblePresent = presents.AddBubblePresent();
        presents.AddRainbowPresent();
        scene.AddBigBalloon(numbers, bubblePresent.squirter);

        AddLanterns(scene, station.Transform);
        scene.Add(Toy.Bunting(width: 30), new(0, 5.8f, 3.4f), parent: station.Transform).DisableColliders();
        station.OnTrainArrived += () =>
        {
            foreach (var kid in Train.Instance.trainKids) kid.Celebration();
        };
    }

    static void AddCakeTable(Scene scene, CelebrationStation station)
    {
        const float TableHeight = .43f;
        const float X = 2.4f;
        scene.Add(Toy.RoundTable(Palette.Milk, Palette.Plum, radius: 1.1f), new(X, 0, FrontZ), scale: .62f, parent: station.Transform)
            .MakeCollidersTriggers();
        station.cakePositions = [new(station.Transform.Position.X + X, TableHeight, FrontZ)];
    }

    // Adds a row of paper lanterns, which hang from the bunting.
    static void AddLanterns(Scene scene, Transform ground)
    {
        (float X, float Y)[] places = [(-6.2f, 5.5f), (-3.9f, 5.05f), (-1.3f, 4.8f), (1.3f, 4.8f), (3.9f, 5.05f), (6.2f, 5.5f)];
        foreach (var (i, (x, y)) in places.Index())
            scene.Add(Toy.PaperLantern(PartyTreats.BalloonColours[i]), new(x, y, 3.35f), parent: ground)
                .MakeCollidersTriggers().AddTapResponse(sound: "lamp_click");
    }

    static void AddChair(Scene scene, CelebrationStation station)
    {
        const float SeatHeight = .42f;
        var chair = scene.Add(Toy.Chair(Palette.Honey, Palette.Poppy), new(0, 0, -2.3f), yaw: 0, scale: .95f, station.Transform,
            name: "Chair").MakeCollidersTriggers();
        chair.AddTapResponse(sound: "wood_knock");
        station.chairSnapPeg = station.Object.AddChild("Chair seat", new(0, SeatHeight, -2.4f), new(0, 180, 0))
            .Add<BaseSnapPeg>(static seat => seat.IsSitPegForHuman = true);
    }
}
