namespace Toybox.Toys.Tools;

/// <summary>3D model of a waste bin with a lid that opens.</summary>
static class BinModel
{
    /// <summary>Creates a waste bin with a lid that opens.</summary>
    /// <param name="sign">Draws a picture on the front. Null for none.</param>
    public static Toy Create(Colour colour, string name, Action<MeshBuilder>? sign)
    {
        const float Height = 1.45f;
        const float HingeZ = .56f;
        var model = ToyRig.Create(DrawBody);
        model.AddMovingPart(Joint.Lid, new(0, Height, HingeZ), DrawLid);
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .6f, (pose, open) => pose.Rotate(Joint.Lid, x: 88 * open)),
            Sockets = [Socket.Hold("Inside", new(0, .2f, 0))],
        };

        void DrawBody(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            mesh.AddRevolved(segments: 30, edgeRadius: .07f,
                new(0, 0), new(.52f, 0), new(.64f, Height), new(.56f, Height), new(.48f, .2f), new(0, .15f));
            mesh.Paint = Palette.Night;
            mesh.AddBox(0, .1f, -.58f, size: new(.3f, .09f, .26f), edgeRadius: .04f);
            if (sign is null) return;
            mesh.Paint = Palette.Milk;
            using (mesh.PushTransform(new Vector3(0, .78f, -.6f), pitch: 5)) sign(mesh);
        }

        void DrawLid(MeshBuilder mesh)
        {
            mesh.Paint = colour.Mix(Palette.Milk, .2f);
            mesh.AddRevolved(new(0, 0, -HingeZ), segments: 30, edgeRadius: .05f,
                new(0, 0), new(.68f, 0), new(.66f, .12f), new(.4f, .3f), new(0, .36f));
            mesh.Paint = Palette.Night;
            mesh.AddTube(radius: .05f, segments: 7, new(-.16f, .3f, -HingeZ), new(-.12f, .46f, -HingeZ), new(.12f, .46f, -HingeZ),
                new(.16f, .3f, -HingeZ));
        }
    }
}
