namespace Mobbi.RacingCars;

/// <summary>3D model of the garage's back door, with a chequered frame and a rolled-up shutter.</summary>
static class GarageDoor
{
    static readonly Colour shutterColour = new Colour(0xD8443A).Mix(Palette.Milk, .25f);

    public static Toy CreateFrame(float width, float height) => new()
    {
        Name = "Door frame",
        CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            mesh.SetPaint(Palette.Milk);
            mesh.ForBothSides(width / 2 + .3f, x => mesh.AddStandingBox(x, 0, 0, new(.6f, height, .6f), edgeRadius: .12f));
            AddLintel(mesh, width, height + .35f);
            float shutterHeight = height - .3f;
            mesh.SetPaint(shutterColour)
                .AddTube(radius: .42f, segments: 14, new(-width / 2, shutterHeight, .5f), new(width / 2, shutterHeight, .5f));
        }),
    };

    /// <summary>Adds the lintel above a door to the mesh, with a row of black and white squares.</summary>
    static void AddLintel(MeshBuilder mesh, float doorWidth, float y)
    {
        const int SquareCount = 22;
        mesh.SetPaint(Palette.Milk).AddBox(0, y, 0, new(doorWidth + 1.2f, .7f, .7f), edgeRadius: .14f);
        float patternWidth = doorWidth + .6f;
        for (int i = 0; i < SquareCount; i++)
        {
            float x = (i - (SquareCount - 1) / 2f) * patternWidth / SquareCount;
            mesh.SetPaint(i % 2 == 0 ? Palette.Night : GarageRoom.Cream)
                .AddBox(x, y, -.32f, new(patternWidth / SquareCount, .46f, .12f), edgeRadius: .02f, steps: 1);
        }
    }
}
