namespace Mobbi.RecycleAndGo;

/// <summary>Sorting hall sub-scene, with two conveyor belts, three bins and three helpers.</summary>
sealed class SortingScene : RecyclingSubScene
{
    /// <summary>Z coordinate of the bins and the helpers, in units.</summary>
    public const float BinZ = -1.1f;

    public const float BinSpacing = 3;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay;
        LookFrom(new(0, 4.7f, -12.2f), new(0, 2.6f, 0));
        SetSoundscape("tincans_belt", ambience: "hall");
        var controller = AddController<SO_SceneController>();
        controller.level1Colour = Bins.Green;
        controller.level2Colour = Bins.Blue;
        controller.level3Colour = Bins.Yellow;
        controller.distractorColours = [Palette.Poppy, Palette.Milk];
        controller.spawnRate = 2.5f;
        controller.confetti = AddConfettiCannons();
        controller.emptyPoint = AddMarker("Off-screen position", new(0, 10, -2));
        var bagStore = AddMarker("Bag store", new(0, -12, 4));
        this.AddHall();
        controller.conveyers =
        [
            this.AddBelt("Lower belt", new(0, 3.37f, 1.5f), moveRight: true),
            this.AddBelt("Upper belt", new(0, 4.74f, 2.8f), moveRight: false),
        ];
        controller.bins =
        [
            this.AddBin("Blue bin", side: -1, Bins.Blue, controller),
            this.AddBin("Green bin", side: 0, Bins.Green, controller),
            this.AddBin("Yellow bin", side: 1, Bins.Yellow, controller),
        ];
        int bagCount = controller.bins.Count * controller.binCapacity + controller.distractorCount;
        controller.bags = [.. Enumerable.Range(1, bagCount).Select(number => this.AddBag(number, bagStore))];
        this.AddSortingFigures(controller);
        AddTruck(controller, 5.2f, Palette.Carrot, seconds: 20);
    }
}
