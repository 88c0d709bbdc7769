namespace Mobbi.Farm;

/// <summary>Red barn door with white beams.</summary>
static class BarnDoor
{
    /// <summary>Creates the door for a doorway, with its pivot at the centre of the doorway's lower edge.</summary>
    public static Toy Create(Doorway doorway)
    {
        var model = new RiggedModel { UnitSize = 1 };
        foreach (var leaf in doorway.Leaves)
        {
            float inwards = leaf == Joint.DoorLeft ? 1 : -1;
            model.AddBone(leaf, Joint.Root, new(-inwards * doorway.Width / 2, 0, 0));
            model.AddPart(leaf, Model.Create(mesh =>
            {
                using var middle = mesh.PushTransform(inwards * doorway.LeafWidth / 2, 0, 0);
                DrawLeaf(mesh, doorway.LeafWidth - .06f, doorway.Height);
            }));
        }

        return new() { Name = doorway.Name, RiggedModel = model, Controller = BarnyardAnimators.Door, CollisionShapes = [] };
    }

    static void DrawLeaf(MeshBuilder mesh, float width, float height)
    {
        mesh.Paint = Palette.Poppy.Mix(Palette.Berry, .45f);
        mesh.AddStandingBox(new(width, height, .18f), edgeRadius: .06f);
        mesh.Paint = Palette.Milk;
        DrawLeafBeams(mesh, width, height, side: -1);
        DrawLeafBeams(mesh, width, height, side: 1);
    }

    /// <summary>
    /// Adds a diagonal beam and two edge beams to a barn door: left and bottom if <paramref name="side"/> is -1, right and top if it is 1.
    /// </summary>
    static void DrawLeafBeams(MeshBuilder mesh, float width, float height, float side)
    {
        const float BeamWidth = .34f;
        mesh.AddStandingBox(side * (width / 2 - BeamWidth / 2), 0, 0, new(BeamWidth, height, .36f), edgeRadius: .08f);
        mesh.AddBox(0, height / 2 + side * (height / 2 - BeamWidth / 2), 0, new(width, BeamWidth, BeamWidth), edgeRadius: .08f);

        float diagonalAngle = float.RadiansToDegrees(MathF.Atan2(height, width));
        float diagonalLength = new Vector2(width, height).Length() - .5f;
        using var diagonal = mesh.PushTransform(new Vector3(0, height / 2, 0), roll: side * diagonalAngle);
        mesh.AddBox(new(diagonalLength, .28f, .3f + side * .01f), edgeRadius: .08f);
    }
}
