namespace Toybox.Toys.Scenery;

/// <summary>Models of objects beside a road, such as traffic lights, signs and gates.</summary>
public static class Streets
{
    /// <summary>
    /// Creates a traffic light. Its lamps are the model's parts 1 to 3, from red to green, so that scenes can recolour them.
    /// </summary>
    public static Toy CreateTrafficLight()
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawPost));
        Colour[] colours = [Palette.Poppy, Palette.Carrot.Mix(Palette.Honey, .4f), Palette.Lime];
        for (int i = 0; i < 3; i++)
        {
            float y = 4.38f - i * .88f;
            model.AddPart(Joint.Body, Model.Create(mesh =>
            {
                mesh.Paint = Paint.Tinted.WithGlow(1, coloured: true);
                using (mesh.PushTransform(new Vector3(0, y, -.42f), pitch: -90))
                    mesh.AddRevolved(segments: 20, Outline.SmoothOpen(new(.35f, 0), new(.3f, .1f), new(0, .16f)));
            }), colours[i]);
        }
        return new() { Name = "Traffic light", RiggedModel = model, Lamps = [(new(0, 3.5f, -1), 1.2f)] };

        static void DrawPost(MeshBuilder mesh)
        {
            mesh.Paint = Bodywork.DarkColour;
            mesh.AddRevolved(segments: 16, edgeRadius: .06f,
                new(0, 0), new(.45f, 0), new(.4f, .2f), new(.13f, .35f), new(.13f, 2.2f), new(0, 2.2f));
            mesh.Paint = Palette.Honey;
            mesh.AddStandingBox(0, 2, 0, new(1.15f, 3.05f, .75f), edgeRadius: .22f);
            mesh.Paint = Bodywork.DarkColour;
            mesh.AddStandingBox(0, 2.15f, -.36f, new(.9f, 2.75f, .12f), edgeRadius: .05f);
            var visor = mesh.RoundedOutline(.02f, Angle.RingSector(inner: .36f, outer: .44f, 10, 170, mesh.GetStepCount(10, min: 4)));
            foreach (float y in stackalloc[] { 2.65f, 3.52f, 4.4f })
                using (mesh.PushTransform(0, y, -.45f)) mesh.AddExtruded(visor, thickness: .45f, edgeRadius: .03f);
        }
    }

    /// <summary>Creates a barrier with a boom that can be raised, and a warning lamp.</summary>
    public static Toy CreateBarrier()
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = Palette.Milk;
            mesh.AddStandingBox(new(.7f, 1.9f, .7f), edgeRadius: .16f);
            mesh.Paint = Palette.Poppy.WithGlow(1, coloured: true);
            mesh.AddRevolved(new(0, 1.88f, 0), segments: 16, Outline.SmoothOpen(new(.24f, 0), new(.22f, .2f), new(0, .34f)));
        }));
        model.AddBone(Joint.Boom, Joint.Body, new(0, 1.45f, -.45f));
        model.AddPart(Joint.Boom, Model.Create(mesh =>
        {
            for (int i = 0; i < 6; i++)
            {
                mesh.Paint = i % 2 == 0 ? Palette.Poppy : Palette.Milk;
                mesh.AddBox(.35f + i * .72f, 0, 0, new(.73f, .3f, .2f), edgeRadius: .08f);
            }
            mesh.Paint = Bodywork.DarkColour;
            mesh.AddBox(-.45f, 0, 0, new(.75f, .6f, .3f), edgeRadius: .1f);
        }));
        return new()
        {
            Name = "Barrier",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .9f, (pose, open) => pose.Rotate(Joint.Boom, z: 82 * open)),
        };
    }

    /// <summary>Creates a double gate in a fence section.</summary>
    public static Toy CreateGate(Colour colour)
    {
        const int PicketCount = 3;
        const float PicketSpacing = .47f, PicketRise = .1f;
        const float PostX = 1.75f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = colour;
            foreach (float x in stackalloc[] { -PostX, PostX })
            {
                mesh.AddRevolved(new(x, 0, 0), segments: 14, edgeRadius: .12f, new(.26f, 0), new(.26f, 1.75f), new(0, 1.85f));
                mesh.AddSphere(new(x, 1.95f, 0), radius: .24f, detail: 5);
            }
        }));
        var leaf = Model.Create(mesh =>
        {
            mesh.Paint = colour;
            foreach (float y in stackalloc[] { .45f, 1.05f }) mesh.AddBox(-.72f, y, 0, new(1.42f, .2f, .14f), edgeRadius: .06f, steps: 1);
            for (int i = 0; i < PicketCount; i++)
                mesh.AddStandingBox(-.25f - i * PicketSpacing, .12f, -.06f, new(.3f, 1.25f + PicketRise * i, .14f), edgeRadius: .06f);
        });
        model.AddLimbPair(Joint.DoorRight, Joint.Body, new(PostX - .26f, 0, 0), leaf, leftModel: leaf.Mirrored());
        return new()
        {
            Name = "Gate",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            CollisionShapes =
            [
                CollisionShape.Capsule(radius: .3f, height: 2.1f, new(-PostX, 1.05f, 0)),
                CollisionShape.Capsule(radius: .3f, height: 2.1f, new(PostX, 1.05f, 0)),
            ],
        };
    }

    /// <summary>Draws a road sign: a post with a plate.</summary>
    public static void DrawSign(MeshBuilder mesh, Action<MeshBuilder> drawPlate)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(segments: 14, edgeRadius: .05f,
            new(0, 0), new(.32f, 0), new(.26f, .16f), new(.1f, .25f), new(.1f, 2.6f), new(0, 2.6f));
        using (mesh.PushTransform(0, 2.9f, -.16f)) drawPlate(mesh);
    }

    /// <summary>Draws an octagonal stop sign with a hand.</summary>
    public static void DrawStopPlate(MeshBuilder mesh)
    {
        Vector2[] CreateOctagon(float radius) => [.. Angle.Directions(8, startAngle: 22.5f).Select(direction => direction * radius)];
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(mesh.RoundedOutline(.08f, CreateOctagon(.95f)), thickness: .14f, edgeRadius: .05f);
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(mesh.RoundedOutline(.07f, CreateOctagon(.84f)), thickness: .2f, edgeRadius: .05f);
        mesh.Paint = Palette.Milk;
        using var _ = mesh.PushTransform(0, -.05f, -.12f);
        mesh.AddExtruded(mesh.RoundedOutline(.12f, new(-.26f, -.4f), new(.24f, -.4f), new(.32f, .1f), new(-.3f, .1f)), thickness: .1f,
            edgeRadius: .04f);
        for (int i = 0; i < 4; i++)
            mesh.AddTube(radius: .075f, segments: 6,
                new(-.23f + i * .155f, 0, 0), new(-.25f + i * .165f, .42f - MathF.Abs(i - 1.4f) * .08f, 0));
        mesh.AddTube(radius: .08f, segments: 6, new(.24f, -.15f, 0), new(.46f, .08f, 0));
    }

    public static void DrawArrowPlate(MeshBuilder mesh, Colour colour, float angle)
    {
        mesh.Paint = colour;
        mesh.AddExtruded(Outline.Circle(default, radius: .95f, mesh.GetStepCount(28, min: 12)), thickness: .16f, edgeRadius: .06f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(new Vector3(0, 0, -.1f), roll: angle))
            mesh.AddExtruded(
                mesh.RoundedOutline(.07f,
                    new(-.6f, -.15f), new(0, -.15f), new(0, -.45f), new(.62f, 0), new(0, .45f), new(0, .15f), new(-.6f, .15f)),
                thickness: .1f, edgeRadius: .04f);
    }

    /// <summary>Draws a signpost with arrow-shaped boards that point to alternating sides.</summary>
    public static void DrawSignpost(MeshBuilder mesh, ReadOnlySpan<Colour> boards)
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.4f);
        mesh.AddRevolved(segments: 14, edgeRadius: .08f, new(.2f, 0), new(.17f, 3.6f), new(0, 3.7f));
        for (int i = 0; i < boards.Length; i++)
            using (mesh.PushTransform(new Vector3(0, 3.1f - i * .8f, -.2f), yaw: i % 2 * 180 + 8 - i * 5))
            {
                mesh.Paint = boards[i];
                using (mesh.PushTransform(0, 0, i % 2 == 0 ? 0 : -.4f))
                    mesh.AddExtruded(
                        mesh.RoundedOutline(.1f, new(-.5f, -.3f), new(1.3f, -.3f), new(1.75f, 0), new(1.3f, .3f), new(-.5f, .3f)),
                        thickness: .18f, edgeRadius: .07f);
            }
    }
}
