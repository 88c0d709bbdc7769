using Toybox.Toys.Vehicles;
using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Tools;

/// <summary>Models of factory equipment.</summary>
static class Controls
{
    /// <summary>Creates a push button that is pressed and released while "IsWorking" is true.</summary>
    public static Toy CreateButton(Colour colour)
    {
        const Joint Knob = Joint.Stick;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawHousing));
        model.AddBone(Knob, Joint.Body, new(0, .28f, 0));
        model.AddPart(Knob, Model.Create(DrawKnob));
        return new()
        {
            Name = "Push button",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Loop("Push button", seconds: .6f,
                Move(Knob, y: Keyframes((0, 0), (.08f, -.19f), (.24f, -.19f), (.36f, .023f), (.5f, 0))))),
        };

        static void DrawHousing(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddRevolved(segments: 32, edgeRadius: .07f, new(0, 0), new(.75f, 0), new(.66f, .28f), new(0, .28f));
            mesh.Paint = Kitchens.Dark;
            mesh.AddRevolved(new(0, .26f, 0), segments: 28, edgeRadius: .02f, new(0, 0), new(.54f, 0), new(.52f, .05f), new(0, .05f));
        }

        void DrawKnob(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            var profile = mesh.CreateSmoothProfile(new(.46f, 0), new(.47f, .2f), new(.4f, .34f), new(.2f, .42f), new(0, .44f));
            mesh.AddRevolved(30, profile);
        }
    }

    public static Toy CreateLever(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawHousing));
        model.AddBone(Joint.Stick, Joint.Body, new(0, .25f, 0), new(0, 0, 32));
        model.AddPart(Joint.Stick, Model.Create(DrawStick));
        return new()
        {
            Name = "Lever",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .5f, (pose, pulled) => pose.Rotate(Joint.Stick, z: -64 * pulled)),
        };

        static void DrawHousing(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddStandingBox(new(1.1f, .4f, .8f), edgeRadius: .12f, steps: 3);
            mesh.Paint = Kitchens.Dark;
            mesh.AddBox(0, .4f, 0, new(.75f, .04f, .2f), edgeRadius: .015f, steps: 1);
        }

        void DrawStick(MeshBuilder mesh)
        {
            mesh.Paint = HandTools.Steel;
            mesh.AddTube(radius: .07f, segments: 8, default, new(0, 1.15f, 0));
            mesh.Paint = colour;
            mesh.AddSphere(new(0, 1.25f, 0), radius: .21f, detail: 6);
        }
    }

    /// <summary>Creates a conveyor belt that runs to the right while "IsWorking" is true.</summary>
    public static Toy CreateConveyorBelt(float length, Colour frame)
    {
        const Joint Slats = Joint.Stick;
        const float Height = .95f;
        const float SlatWidth = .4f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawFrame(mesh);
            DrawRollers(mesh);
        }));
        model.AddBone(Slats, Joint.Body, new(0, Height, 0));
        model.AddPart(Slats, Model.Create(DrawSlats));
        return new()
        {
            Name = "Conveyor belt",
            RiggedModel = model,
            Sockets =
            [
                new(SocketKind.Hold, new(-length / 2 + .5f, Height + .02f, 0), ParentJoint: Joint.Body, CustomName: "Start"),
                new(SocketKind.Hold, new(length / 2 - .5f, Height + .02f, 0), ParentJoint: Joint.Body, CustomName: "End"),
            ],
            // The belt moves by one slat in each loop, so that it seems to run endlessly.
            Controller = WorkControllers.CreateWorking(Loop("Conveyor belt", seconds: .5f, Move(Slats, x: Advance(SlatWidth)))),
        };

        void DrawFrame(MeshBuilder mesh)
        {
            mesh.Paint = frame;
            foreach (float z in stackalloc[] { -.78f, .78f })
            {
                mesh.AddBox(0, Height - .12f, z, new(length + .5f, .34f, .16f), edgeRadius: .07f);
                mesh.ForBothSides(length / 2 - .4f,
                    x => mesh.AddStandingBox(x, 0, z * .9f, new(.22f, Height - .2f, .22f), edgeRadius: .07f));
            }
        }

        void DrawRollers(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Honey;
            mesh.ForBothSides(length / 2 + .02f, x =>
            {
                using (mesh.PushTransform(new Vector3(x, Height - .17f, -.7f), pitch: 90))
                    mesh.AddCylinder(radius: .2f, height: 1.4f, edgeRadius: .04f, segments: 22);
            });
        }

        void DrawSlats(MeshBuilder mesh)
        {
            int slatCount = (int)(length / SlatWidth);
            mesh.Paint = Palette.Night.Mix(Palette.Straw, .15f).WithGloss(.3f);
            for (int i = 0; i < slatCount; i++)
            {
                float x = (i - slatCount / 2f) * SlatWidth + .1f;
                mesh.AddBox(x, -.04f, 0, new(SlatWidth - .05f, .1f, 1.4f), edgeRadius: .035f, steps: 1);
            }
        }
    }

    /// <summary>Creates a parcel with flaps that open.</summary>
    public static Toy CreateParcel(Colour paper, Colour tape)
    {
        const float Width = 1.2f;
        const float Height = .85f;
        const float Depth = .9f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawBox));
        AddFlap(Joint.ArmLeft, side: -1);
        AddFlap(Joint.ArmRight, side: 1);
        return new()
        {
            Name = "Parcel",
            RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(0, .08f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .6f, static (pose, open) =>
            {
                pose.Rotate(Joint.ArmLeft, z: 128 * open);
                pose.Rotate(Joint.ArmRight, z: -128 * open);
            }),
        };

        void DrawBox(MeshBuilder mesh)
        {
            mesh.Paint = paper.WithGloss(.15f);
            Storage.DrawOpenBox(mesh, Width, Height, Depth, thickness: .06f);
            mesh.Paint = tape.WithGloss(.4f);
            mesh.AddBox(0, Height * .5f, -Depth / 2, new(.17f, Height, .03f), edgeRadius: .01f, steps: 1);
            mesh.Paint = Palette.Milk.WithGloss(.15f);
            mesh.AddBox(.32f, .3f, -Depth / 2, new(.36f, .26f, .03f), edgeRadius: .01f, steps: 1);
            mesh.Paint = Palette.Poppy;
            mesh.AddExtruded(new(.4f, .35f, -Depth / 2 - .02f), Symbols.CreateHeart(mesh, radius: .07f), thickness: .02f,
                edgeRadius: .006f);
        }

        void AddFlap(Joint joint, float side)
        {
            model.AddBone(joint, Joint.Body, new(side * Width / 2, Height, 0));
            model.AddPart(joint, Model.Create(mesh =>
            {
                mesh.Paint = paper.Mix(Palette.Milk, .1f).WithGloss(.15f);
                mesh.AddBox(-side * Width / 4, 0, 0, new(Width / 2 - .01f, .05f, Depth), edgeRadius: .02f, steps: 1);
                mesh.Paint = tape.WithGloss(.4f);
                mesh.AddBox(-side * (Width / 2 - .045f), .02f, 0, new(.085f, .03f, Depth + .02f), edgeRadius: .01f, steps: 1);
            }));
        }
    }
}
