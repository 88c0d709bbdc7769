namespace Toybox.Toys.Scenery;

/// <summary>Extension methods that add windows, doors and roofs to building models. They all face the camera.</summary>
static class BuildingParts
{
    static readonly Paint framePaint = Palette.Milk.WithGloss(.6f);

    /// <summary>Adds a window with two panes and a sill. The middle of its lower edge is at the origin.</summary>
    public static void AddHouseWindow(this MeshBuilder mesh, float width, float height)
    {
        mesh.Paint = framePaint;
        mesh.AddStandingBox(0, 0, -.04f, size: new(width, height, .16f), edgeRadius: .06f);
        mesh.Paint = WindowsAndDoors.PanePaint;
        mesh.ForBothSides(.22f * width, x =>
            mesh.AddStandingBox(x, .12f, -.1f, size: new(width * .36f, height - .24f, .08f), edgeRadius: .03f, steps: 1));
        mesh.Paint = framePaint;
        mesh.AddStandingBox(0, -.1f, -.14f, size: new(width + .2f, .12f, .3f), edgeRadius: .05f);
    }

    /// <summary>Adds a round attic window, centred on the origin.</summary>
    public static void AddRoundWindow(this MeshBuilder mesh)
    {
        mesh.Paint = framePaint;
        mesh.AddExtruded(Outline.Circle(default, radius: .42f, mesh.GetStepCount(24, min: 10)), thickness: .2f, edgeRadius: .06f);
        mesh.Paint = WindowsAndDoors.PanePaint;
        mesh.AddExtruded(Outline.Circle(default, radius: .28f, mesh.GetStepCount(20, min: 10)), thickness: .28f, edgeRadius: .03f);
    }

    /// <summary>Adds an arched front door. The middle of its lower edge is at the origin.</summary>
    public static void AddFrontDoor(this MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = framePaint;
        mesh.AddExtruded(CreateOutline(halfWidth: .68f, height: 2.1f), thickness: .2f, edgeRadius: .06f);
        mesh.Paint = colour;
        mesh.AddExtruded(CreateOutline(halfWidth: .52f, height: 1.94f), thickness: .34f, edgeRadius: .05f);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(.3f, .9f, -.2f), radius: .08f, detail: 3);

        Outline CreateOutline(float halfWidth, float height)
        {
            var arch = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(10, min: 5))
                .Select(direction => direction * halfWidth + new Vector2(0, height - halfWidth));
            return mesh.RoundedOutline(radius: .03f, [new(halfWidth, 0), .. arch, new(-halfWidth, 0)]);
        }
    }

    /// <summary>Creates the front outlines of the stones in a semicircular arch, from right to left.</summary>
    /// <param name="inner">Radius of the opening below the arch.</param>
    /// <param name="outer">Radius of the arch's outer edge.</param>
    /// <param name="joint">Half the angular gap between neighbouring stones, in degrees.</param>
    public static IEnumerable<Outline> CreateArchStones(this MeshBuilder mesh, float inner, float outer, int count, float cornerRadius,
        float joint = 0)
    {
        for (int i = 0; i < count; i++)
        {
            float startAngle = 180f * i / count + joint;
            float endAngle = 180f * (i + 1) / count - joint;
            var stone = Angle.RingSector(inner, outer, startAngle, endAngle, mesh.GetStepCount(3));
            yield return Outline.RoundedClosed(cornerRadius, steps: 1, stone);
        }
    }

    /// <summary>Adds a gable roof made of two sloping boards.</summary>
    /// <param name="rightBoard">Centre of the board on the right. The other board is its mirror image.</param>
    /// <param name="slope">Angle between the boards and the ground, in degrees.</param>
    public static void AddBoardRoof(this MeshBuilder mesh, Vector3 rightBoard, float slope, Vector3 boardSize, float edgeRadius)
    {
        foreach (float side in Drawing.BothSides)
            using (mesh.PushTransform(rightBoard with { X = side * rightBoard.X }, roll: side * -slope))
                mesh.AddBox(boardSize, edgeRadius);
    }

    /// <summary>Adds a gable roof with its ridge along the z axis.</summary>
    /// <param name="eaves">X and y coordinates of the lower edge on the right side.</param>
    /// <param name="ridge">Height of the ridge, measured at the underside of the roof.</param>
    /// <param name="length">Length of the roof along its ridge.</param>
    public static void AddRidgeRoof(this MeshBuilder mesh, Vector2 eaves, float ridge, float thickness, float length, float cornerRadius,
        float edgeRadius)
    {
        mesh.ForBothSides(eaves.X, x =>
        {
            Vector2 foot = eaves with { X = x };
            Vector2 top = new(0, ridge);
            Vector2 up = new(0, thickness);
            mesh.AddExtruded(mesh.RoundedOutline(cornerRadius, foot, top, top + up, foot + up), length, edgeRadius);
        });
    }
}
