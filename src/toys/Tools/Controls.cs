using Toybox.Toys.Vehicles;
using static Toybox.Curves;

namespace Toybox.Toys.Tools;

/// <summary>Models of factory equipment.</summary>
static class Controls
{
    /// <summary>Creates a push button that is pressed and released while "IsWorking" is true.</summary>
    public static Toy Button(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.Add(Joint.Body, Model.Create(mesh =>
        {
            mesh.In(Palette.Milk).Revolve(32, .07f, new(0, 0), new(.75f, 0), new(.66f, .28f), new(0, .28f));
            mesh.In(Kitchens.Dark).Turn(new(0, .26f, 0), 28, .02f, new(0, 0), new(.54f, 0), new(.52f, .05f), new(0, .05f));
        }));
        model.AddBone(Joint.Stick, Joint.Body, new(0, .28f, 0));
        model.Add(Joint.Stick, Model.Create(mesh =>
            mesh.In(colour).Revolve(30, mesh.SmoothProfile(new(.46f, 0), new(.47f, .2f), new(.4f, .34f), new(.2f, .42f), new(0, .44f)))));
        return new()
        {
            Name = "Push button", Puppet = model,
            Controller = WorkMoves.Working(RideClips.Parked, Clip.Loop("Push button", .6f, (pose, t) =>
                pose.Move(Joint.Stick, y: -.19f * Keys(t, 0, 0, .08f, 1, .24f, 1, .36f, -.12f, .5f, 0)))),
        };
    }

    public static Toy Lever(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.Add(Joint.Body, Model.Create(mesh =>
        {
            mesh.In(Palette.Milk).AddBlock(new(1.1f, .4f, .8f), .12f, 3);
            mesh.In(Kitchens.Dark).Box(0, .4f, 0, new(.75f, .04f, .2f), .015f, 1);
        }));
        model.AddBone(Joint.Stick, Joint.Body, new(0, .25f, 0), new(0, 0, 32));
        model.Add(Joint.Stick, Model.Create(mesh =>
        {
            mesh.In(HandTools.Steel).AddTube(.07f, 8, default, new(0, 1.15f, 0));
            mesh.In(colour).AddSphere(new(0, 1.25f, 0), .21f, 6);
        }));
        return new() { Name = "Lever", Puppet = model, Controller = WorkMoves.Opening(RideClips.Parked, .5f, (pose, open) =>
            pose.Turn(Joint.Stick, z: -64 * open)) };
    }

    /// <summary>Creates a conveyor belt that runs to the right while "IsWorking" is true.</summary>
    public static Toy Belt(float length, Colour frame)
    {
        const float Height = .95f, SlatWidth = .4f;
        int slats = (int)(length / SlatWidth);
        var model = Bodywork.CreateStandingRig();
        model.Add(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = frame;
            foreach (float z in stackalloc[] { -.78f, .78f })
            {
                mesh.Box(0, Height - .12f, z, new(length + .5f, .34f, .16f), .07f);
                mesh.Both(length / 2 - .4f, x => mesh.Block(x, 0, z * .9f, new(.22f, Height - .2f, .22f), .07f));
            }
            mesh.In(Palette.Honey).Both(length / 2 + .02f, x =>
            {
                using (mesh.At(new Vector3(x, Height - .17f, -.7f), pitch: 90))
                    mesh.Revolve(22, .04f, new(0, 0), new(.2f, 0), new(.2f, 1.4f), new(0, 1.4f));
            });
        }));
        model.AddBone(Joint.Stick, Joint.Body, new(0, Height, 0));
        model.Add(Joint.Stick, Model.Create(mesh =>
        {
            mesh.Paint = Palette.Night.Mix(Palette.Straw, .15f).Shine(.3f);
            for (int i = 0; i < slats; i++)
                mesh.Box((i - slats / 2f) * SlatWidth + .1f, -.04f, 0, new(SlatWidth - .05f, .1f, 1.4f), .035f, 1);
        }));
        return new()
        {
            Name = "Conveyor belt", Puppet = model,
            Sockets = [new(SocketKind.Hold, new(-length / 2 + .5f, Height + .02f, 0), ParentJoint: Joint.Body, CustomName: "Start"),
                new(SocketKind.Hold, new(length / 2 - .5f, Height + .02f, 0), ParentJoint: Joint.Body, CustomName: "End")],
            Controller = WorkMoves.Working(RideClips.Parked, Clip.Loop("Conveyor belt", .5f, (pose, t) =>
                pose.Move(Joint.Stick, x: t * 2 * SlatWidth))),
        };
    }

    /// <summary>Creates a parcel with flaps that open.</summary>
    public static Toy Parcel(Colour paper, Colour tape)
    {
        const float Width = 1.2f;
        const float Height = .85f;
        const float Depth = .9f;
        var model = Bodywork.CreateStandingRig();
        model.Add(Joint.Body, Model.Create(mesh =>
        {
            Storage.OpenBox(mesh.In(paper.Shine(.15f)), Width, Height, Depth, .06f);
            mesh.In(tape.Shine(.4f)).Box(0, Height * .5f, -Depth / 2, new(.17f, Height, .03f), .01f, 1);
            mesh.In(Palette.Milk.Shine(.15f)).Box(.32f, .3f, -Depth / 2, new(.36f, .26f, .03f), .01f, 1);
            mesh.In(Palette.Poppy);
            using (mesh.At(.4f, .35f, -Depth / 2 - .02f)) mesh.Extrude(Symbols.Heart(mesh, .07f), .02f, .006f);
        }));
        foreach (var (joint, side) in new[] { (Joint.ArmLeft, -1f), (Joint.ArmRight, 1f) })
        {
            model.AddBone(joint, Joint.Body, new(side * Width / 2, Height, 0));
            model.Add(joint, Model.Create(mesh =>
            {
                mesh.In(paper.Mix(Palette.Milk, .1f).Shine(.15f)).Box(-side * Width / 4, 0, 0, new(Width / 2 - .01f, .05f, Depth), .02f, 1);
                mesh.In(tape.Shine(.4f)).Box(-side * (Width / 2 - .045f), .02f, 0, new(.085f, .03f, Depth + .02f), .01f, 1);
            }));
        }
        return new()
        {
            Name = "Parcel", Puppet = model,
            Sockets = [new(SocketKind.Hold, new(0, .08f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
            Controller = WorkMoves.Opening(RideClips.Parked, .6f, (pose, open) => { pose.Turn(Joint.ArmLeft, z: 128 * open);
                pose.Turn(Joint.ArmRight, z: -128 * open); }),
        };
    }
}
