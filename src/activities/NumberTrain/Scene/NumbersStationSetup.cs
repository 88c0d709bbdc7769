namespace Mobbi.NumberTrain;

/// <summary>Adds the numbers station: a village with white and sky-blue buildings and a large clock.</summary>
static class NumbersStationSetup
{
    /// <summary>Z coordinate of the scenery behind the station platform.</summary>
    const float BackgroundZ = 4.4f;

    /// <summary>Adds the scenery and the bricks of the numbers station.</summary>
    public static void SetUpNumbersStation(this Scene scene, NumbersStation station)
    {
        station.fitWoman = scene.AddCarrier(Characters.Postie, station);
        station.aSource = station.Add<SoundSource>();
        station.numberBricks = [.. Enumerable.Range(1, 9).Select(_ => scene.AddNumberBrick(station))];
        station.shinyPeg = scene.AddMarker();
        station.confettis = AddFallingConfetti(scene, station.Transform);
        AddVillage(scene, station.Transform);
    }

    static ParticleSystem AddFallingConfetti(Scene scene, Transform ground)
    {
        var confetti = scene.Add(ParticleEffect.Confetti, new(ground.Position.X, 8, -1), parent: ground).Require<ParticleSystem>();
        confetti.Transform.EulerAngles = new(90, 0, 0);
        confetti.Loops = true;
        confetti.Bursts.Clear();
        confetti.Rate = 50;
        confetti.Shape = EmissionShape.Box(new(14, 3, .2f));
        confetti.Speed = (4, 22);
        // Long enough for the confetti to reach the ground.
        confetti.Lifetime = (7, 9);
        return confetti;
    }

    static void AddVillage(Scene scene, Transform ground)
    {
        const float PlatformY = .24f;
        scene.Add(Toy.Platform(width: 26, depth: 4.4f, new(0xF0ECE2)), new(0, 0, 2.7f), parent: ground);
        var house = Toy.StationHouse(Palette.Milk, Palette.Sky, new(0x8FC4E6));
        scene.AddTappable(ground, house, new(-5.6f, 0, BackgroundZ + .8f), sound: "door_knock");
        scene.Add(RowMarkerModels.Clock, new(4.6f, PlatformY, BackgroundZ - .6f), parent: ground).AddTapResponse(sound: "clock_chime");
        scene.AddTappable(ground, Toy.FlowerTub(Palette.Sky), new(2.4f, PlatformY, 3.6f), sound: "pop");
        scene.AddTappable(ground, Toy.Bench(Palette.Sky, Palette.Milk), new(-.4f, PlatformY, 4), sound: "wood_knock");
        scene.Add(Toy.Sun(), new(-4, 6.4f, 17), scale: 1.1f, parent: ground).AddTapResponse(sound: "sun_sparkle");
        scene.Add(Toy.Cloud(kind: 1), new(5, 8.4f, 16), scale: 1.3f, parent: ground).AddTapResponse(sound: "sfx_default_cloud_puff");
    }

    // Adds the marker that highlights the peg of the next number.
    static ShinyPeg AddMarker(this Scene scene)
    {
        var marker = scene.Add("Marker");
        marker.Transform.Sizing = Sizing.Grid;
        marker.IsActive = false;
        return marker.Add<ShinyPeg>(peg => peg.rndrer = marker.AddChild("Arrow").AddRenderer(RowMarkerModels.Marker, RenderRole.Backdrop));
    }
}
