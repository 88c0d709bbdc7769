namespace Toybox.Toys.Animals;

/// <summary>Adds eyes to animal models. Each eye has its own joint for blinking.</summary>
public static class AnimalEyes
{
    internal static readonly Paint Black = new Colour(0x231A1C);
    static readonly Paint white = new Colour(0xFFFFFF);

    static readonly Model beadEye = Model.Create(DrawBeadEye);

    /// <summary>Adds a pair of eyes to an animal's head, on the surface of the skull.</summary>
    /// <param name="headScale">Scale factor from the units of <paramref name="skull"/>, <paramref name="origin"/> and
    /// <paramref name="size"/> to those of the head joint.</param>
    /// <param name="headOffset">Offset of both eyes, in the local space of the head joint.</param>
    public static void AddPair(RiggedModel model, Shape skull, Vector3 origin, Vector3 direction, float size, float headScale = 1,
        Vector3 headOffset = default)
    {
        var position = skull.FindSurfacePoint(origin, direction);
        var outward = skull.NormalAt(position);
        float yaw = float.RadiansToDegrees(MathF.Atan2(outward.X, outward.Z));
        float pitch = -float.RadiansToDegrees(MathF.Asin(outward.Y));
        model.AddLimbPair(Joint.EyeRight, Joint.Head, position * headScale + headOffset, beadEye, eulerAngles: new(pitch, yaw, 0),
            scale: new(size * headScale));
    }

    /// <summary>Adds the single large eye of a one-eyed alien.</summary>
    internal static void AddSingle(RiggedModel model, Vector3 position, float size)
    {
        model.AddBone(Joint.EyeRight, Joint.Head, position, scale: new(size));
        model.AddPart(Joint.EyeRight, Model.Create(DrawEyeball));
    }

    /// <summary>Draws a black bead eye with two highlights.</summary>
    static void DrawBeadEye(MeshBuilder mesh)
    {
        mesh.Paint = Black;
        mesh.AddSphere(default, radii: new(.84f, 1, .4f), detail: 4);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = white;
        mesh.AddSphere(new(.27f, .38f, .33f), radii: new(.29f, .31f, .08f), detail: 2);
        mesh.AddSphere(new(-.28f, -.42f, .31f), radii: new(.14f, .15f, .06f), detail: 1);
    }

    static void DrawEyeball(MeshBuilder mesh)
    {
        mesh.Paint = AnimalColours.Snow.WithGloss(.8f);
        mesh.AddSphere(default, radius: 1, detail: 6);
        mesh.Paint = Palette.Plum.WithGloss(.8f);
        mesh.AddSphere(new(0, 0, .72f), radii: new(.54f, .56f, .34f), detail: 5);
        mesh.Paint = Black.WithGloss(.8f);
        mesh.AddSphere(new(0, 0, .92f), radii: new(.34f, .36f, .2f), detail: 4);
        mesh.Paint = white;
        mesh.AddSphere(new(.17f, .2f, 1.04f), radius: .12f, detail: 2);
    }
}
