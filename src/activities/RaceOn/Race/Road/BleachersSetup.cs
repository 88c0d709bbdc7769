namespace Mobbi.RacingCars;

/// <summary>Extension method that adds grandstands with spectators to the roadside.</summary>
static class BleachersSetup
{
    /// <summary>Adds a grandstand with two rows of four spectators to the roadside.</summary>
    /// <param name="firstSpectator">Index of the first spectator's design. The index wraps around.</param>
    public static Bleachers_GPRX AddBleachers(this Road_GPRX road, float x, float z, int firstSpectator)
    {
        const int SeatsPerRow = 4;
        var stand = road.roadTransform.Object.AddChild("Stand", new(x, 0, z), new(0, x < 0 ? -24 : 24, 0));
        var seats = stand.AddChild("Seats");
        seats.Transform.Sizing = Sizing.Toy;
        seats.AddRenderer(TracksideModels.Bleachers);
        stand.AddTouchArea(new(5.6f, 3.2f, 2.4f), new(0, 1.6f, .7f));
        var spectators = new CrowdBrickHead_GPRX[2 * SeatsPerRow];
        for (int i = 0; i < spectators.Length; i++)
        {
            var prefab = PickSpectator(firstSpectator, seat: i);
            spectators[i] = AddSpectator(stand, prefab, GetSeatPosition(i));
        }
        return stand.Add<Bleachers_GPRX>(bleachers => bleachers.crowdBrickHeads = spectators);

        static Vector3 GetSeatPosition(int seat)
        {
            const float SeatSpacing = 1.28f, RowHeight = .75f, RowDepth = 1.1f;
            int row = seat / SeatsPerRow;
            int column = seat % SeatsPerRow;
            float x = (column - (SeatsPerRow - 1) / 2f + .25f * row) * SeatSpacing;
            return new(x, .45f + row * RowHeight, row * RowDepth - .1f);
        }
    }

    static HeadPrefab PickSpectator(int firstSpectator, int seat)
    {
        const int SpectatorsBetweenSeats = 5;
        return HeadPrefabs.Spectators[(firstSpectator + seat * SpectatorsBetweenSeats) % HeadPrefabs.Spectators.Count];
    }

    static CrowdBrickHead_GPRX AddSpectator(SceneObject stand, HeadPrefab prefab, Vector3 position)
    {
        var head = stand.Scene.Add(prefab, position, scale: 1.15f, parent: stand.Transform);
        var brickHead = HeadPrefab.AddBrickHead(head);
        return head.Add<CrowdBrickHead_GPRX>(spectator => spectator.brickHead = brickHead);
    }
}
