using Toybox.Toys.Vehicles;
using static Toybox.Curves;

namespace Toybox.Toys.Tools;

/// <summary>For factories, in which children are the bosses.</summary>
static class Controls
{
    /// <summary>Goes down when it is pressed, and comes up again.</summary>
    public static Toy Button(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(Palette.Milk).Revolve(32, .07f, new(0, 0), new(.75f, 0), new(.66f, .28f), new(0, .28f));
            b.In(Kitchens.Dark).Turn(new(0, .26f, 0), 28, .02f, new(0, 0), new(.54f, 0), new(.52f, .05f), new(0, .05f));
        }));
        toy.AddBone(Joint.Stick, Joint.Body, new(0, .28f, 0));
        toy.Add(Joint.Stick, Model.Of(b => b.In(colour).Revolve(30, b.Bend(new(.46f, 0), new(.47f, .2f), new(.4f, .34f), new(.2f, .42f),
            new(0, .44f)))));
        return new()
        {
            Name = "Push button", Puppet = toy, Controller = WorkMoves.Working(RideClips.Parked, Clip.Loop("Push button", .6f, (pose, t) =>
                pose.Move(Joint.Stick, y: -.19f * Keys(t, 0, 0, .08f, 1, .24f, 1, .36f, -.12f, .5f, 0)))),
        };
    }

    public static Toy Lever(Colour colour)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(Palette.Milk).Block(new(1.1f, .4f, .8f), .12f, 3);
            b.In(Kitchens.Dark).Box(0, .4f, 0, new(.75f, .04f, .2f), .015f, 1);
        }));
        toy.AddBone(Joint.Stick, Joint.Body, new(0, .25f, 0), new(0, 0, 32));
        toy.Add(Joint.Stick, Model.Of(b => { b.In(HandTools.Steel).Tube(.07f, 8, default, new(0, 1.15f, 0));
            b.In(colour).Ball(new(0, 1.25f, 0), .21f, 6); }));
        return new() { Name = "Lever", Puppet = toy, Controller = WorkMoves.Opening(RideClips.Parked, .5f, (pose, open) =>
            pose.Turn(Joint.Stick, z: -64 * open)) };
    }

    /// <summary>Carries to the right: its slats go on and on while it works.</summary>
    public static Toy Belt(float length, Colour frame)
    {
        const float High = .95f, Each = .4f;
        int slats = (int)(length / Each);
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.Paint = frame;
            foreach (float z in stackalloc[] { -.78f, .78f })
            {
                b.Box(0, High - .12f, z, new(length + .5f, .34f, .16f), .07f);
                b.Both(length / 2 - .4f, x => b.Block(x, 0, z * .9f, new(.22f, High - .2f, .22f), .07f));
            }
            b.In(Palette.Honey).Both(length / 2 + .02f, x =>
            {
                using (b.At(new Vector3(x, High - .17f, -.7f), pitch: 90))
                    b.Revolve(22, .04f, new(0, 0), new(.2f, 0), new(.2f, 1.4f), new(0, 1.4f));
            });
        }));
        toy.AddBone(Joint.Stick, Joint.Body, new(0, High, 0));
        toy.Add(Joint.Stick, Model.Of(b =>
        {
            b.Paint = Palette.Night.Mix(Palette.Straw, .15f).Shine(.3f);
            for (int i = 0; i < slats; i++) b.Box((i - slats / 2f) * Each + .1f, -.04f, 0, new(Each - .05f, .1f, 1.4f), .035f, 1);
        }));
        return new()
        {
            Name = "Conveyor belt", Puppet = toy,
            Sockets = [new(SocketKind.Hold, new(-length / 2 + .5f, High + .02f, 0), ParentJoint: Joint.Body, CustomName: "Start"),
                new(SocketKind.Hold, new(length / 2 - .5f, High + .02f, 0), ParentJoint: Joint.Body, CustomName: "End")],
            Controller = WorkMoves.Working(RideClips.Parked, Clip.Loop("Conveyor belt", .5f, (pose, t) =>
                pose.Move(Joint.Stick, x: t * 2 * Each))),
        };
    }

    /// <summary>Its flaps open.</summary>
    public static Toy Parcel(Colour paper, Colour tape)
    {
        const float Wide = 1.2f, High = .85f, Deep = .9f;
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            Storage.Trough(b.In(paper.Shine(.15f)), Wide, High, Deep, .06f);
            b.In(tape.Shine(.4f)).Box(0, High * .5f, -Deep / 2, new(.17f, High, .03f), .01f, 1);
            b.In(Palette.Milk.Shine(.15f)).Box(.32f, .3f, -Deep / 2, new(.36f, .26f, .03f), .01f, 1);
            b.In(Palette.Poppy); using (b.At(.4f, .35f, -Deep / 2 - .02f)) b.Extrude(Symbols.Heart(b, .07f), .02f, .006f);
        }));
        foreach (var (joint, side) in new[] { (Joint.ArmLeft, -1f), (Joint.ArmRight, 1f) })
        {
            toy.AddBone(joint, Joint.Body, new(side * Wide / 2, High, 0));
            toy.Add(joint, Model.Of(b =>
            {
                b.In(paper.Mix(Palette.Milk, .1f).Shine(.15f)).Box(-side * Wide / 4, 0, 0, new(Wide / 2 - .01f, .05f, Deep), .02f, 1);
                b.In(tape.Shine(.4f)).Box(-side * (Wide / 2 - .045f), .02f, 0, new(.085f, .03f, Deep + .02f), .01f, 1);
            }));
        }
        return new()
        {
            Name = "Parcel", Puppet = toy, Sockets = [new(SocketKind.Hold, new(0, .08f, 0), ParentJoint: Joint.Body, CustomName: "Inside")],
            Controller = WorkMoves.Opening(RideClips.Parked, .6f, (pose, open) => { pose.Turn(Joint.ArmLeft, z: 128 * open);
                pose.Turn(Joint.ArmRight, z: -128 * open); }),
        };
    }
}
