using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a packed lunch box.</summary>
static class LunchBoxModel
{
    /// <summary>Creates a packed lunch box with a lid that opens.</summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create(mesh => DrawBox(mesh, colour));
        model.AddMovingPart(Joint.Lid, new(0, .56f, .46f), mesh => DrawLid(mesh, colour));
        return new()
        {
            Name = "Lunch box",
            RiggedModel = model,
            Sockets = [Socket.Hold("Inside", new(0, .1f, 0)), Socket.Hold("Grip", new(0, .9f, 0), Joint.Lid)],
            Controller = WorkControllers.CreateOpenable(seconds: .7f, (pose, open) => pose.Rotate(Joint.Lid, x: 108 * open)),
        };
    }

    /// <summary>
    /// Adds the lunch box without its lid to the mesh, with a sandwich in one compartment, and a tomato and a carrot in the other.
    /// </summary>
    static void DrawBox(MeshBuilder mesh, Colour colour)
    {
        OpenBox.Draw(mesh.SetPaint(colour), width: 1.5f, height: .55f, depth: 1, thickness: .1f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .4f)).AddStandingBox(.12f, .08f, 0, size: new(.06f, .38f, .85f), edgeRadius: .02f, steps: 1);
        mesh.DrawAt(new(-.32f, .1f, -.02f), DrawSandwich);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(.43f, .32f, .16f), radius: .21f, detail: 5);
        mesh.SetPaint(Palette.Carrot).AddTube(radius: .09f, segments: 8, new(.3f, .24f, -.3f), new(.56f, .26f, -.24f));
    }

    static void DrawSandwich(MeshBuilder mesh)
    {
        const float SliceHeight = .16f, LettuceHeight = .07f, Overlap = .01f;
        Vector3 slice = new(.66f, SliceHeight, .7f);
        mesh.SetPaint(Crumb).AddStandingBox(slice, edgeRadius: .05f);
        mesh.SetPaint(Palette.Lime)
            .AddStandingBox(0, SliceHeight - Overlap, 0, size: new(.7f, LettuceHeight, .74f), edgeRadius: .03f);
        mesh.SetPaint(Crumb).AddStandingBox(0, SliceHeight + LettuceHeight - 2 * Overlap, 0, slice, edgeRadius: .05f);
    }

    static void DrawLid(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, 0, -.46f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .15f)).AddStandingBox(new(1.54f, .22f, 1.04f), edgeRadius: .09f, steps: 3);
        mesh.SetPaint(Palette.Milk)
            .AddTube(radius: .05f, segments: 7, new(-.25f, .2f, 0), new(-.22f, .36f, 0), new(.22f, .36f, 0), new(.25f, .2f, 0));
    }
}
