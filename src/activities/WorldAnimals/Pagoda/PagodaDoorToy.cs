using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Joint;
using static Toybox.JointPair;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.WorldAnimals;

/// <summary>Model and animations of the pagoda's double doors, which open towards the camera.</summary>
static class PagodaDoorToy
{
    public const float Width = 2;
    public const float Height = 2.3f;

    // Animator triggers of the door, which are also the names of its states.
    const string Open = "Open";
    const string Close = "Close";
    const string TapIncentive = "TapIncentive";

    static readonly Colour leafColour = new(0xF2B53A);

    static readonly Clip opening = ObjectClips.Open with { Events = [(.05f, "Open"), (.17f, "Ajar")] };

    static readonly Clip closing = ObjectClips.Close with { Events = [(.24f, "Shut")] };

    // The doors rattle with a large angle, which shows the light behind them. A smaller movement towards the camera would be invisible.
    static readonly Clip rattling = Clip.Once("Rattling", seconds: 1, static (pose, t) =>
    {
        float amount = Plateau(t, 0, .08f, .6f, 1);
        pose.RotatePair(Doors, y: -38 * MathF.Abs(SineWave(t, 2)) * amount);
        pose.Squash(Root, .06f * SineWave(t, 4) * amount);
    });

    static readonly AnimatorLayer layer = new("All",
        WhenTriggered(Open, opening) with { BlendSeconds = .05f, HoldSeconds = float.PositiveInfinity },
        OnRequest(closing, name: Close),
        WhenTriggered(TapIncentive, rattling),
        Else(ObjectClips.Resting))
    {
        // Only an open door can close.
        Transitions = [new("Shutting", From: Open, To: Close) { Trigger = Close, BlendSeconds = .05f }],
    };

    public static readonly Toy Toy = new()
    {
        Name = "Door",
        RiggedModel = CreateModel(),
        Controller = new("Pagoda door", layer) { Triggers = [Open, Close, TapIncentive] },
        CollisionShapes = [CollisionShape.Box(new(Width, Height, .5f), new(0, Height / 2, -.25f))],
    };

    static RiggedModel CreateModel()
    {
        var door = new RiggedModel { UnitSize = 1 };
        var rightLeaf = Model.Create(DrawLeaf);
        door.AddLimbPair(DoorRight, Root, new(Width / 2, 0, 0), rightLeaf, leftModel: rightLeaf.Mirrored());
        return door;
    }

    /// <summary>Draws the right leaf of the double door, with the origin at the hinge.</summary>
    static void DrawLeaf(MeshBuilder mesh)
    {
        const float Gap = .03f;
        const float LeafWidth = Width / 2 - Gap;
        mesh.Paint = leafColour;
        mesh.AddStandingBox(-LeafWidth / 2, .02f, 0, new(LeafWidth, Height - .06f, .16f), edgeRadius: .07f);
        mesh.Paint = PagodaHouse.RoofColour;
        DrawPanel(y: .25f, height: .62f);
        DrawPanel(y: 1.3f, height: .7f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(new Vector3(-LeafWidth + .14f, 1.1f, -.12f), pitch: 90))
            mesh.AddFlatRing(radius: .13f, thickness: .05f, segments: 16);

        void DrawPanel(float y, float height) =>
            mesh.AddStandingBox(-LeafWidth / 2, y, -.06f, new(LeafWidth - .3f, height, .12f), edgeRadius: .05f);
    }
}
