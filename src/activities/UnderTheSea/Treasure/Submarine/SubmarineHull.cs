namespace Mobbi.UnderTheSea;

/// <summary>Creates the submarine's hull, with its propeller, three seats and glass lid.</summary>
static class SubmarineHull
{
    /// <summary>Adds the hull to the pivot that the submarine turns on.</summary>
    public static void AddTo(SubmarineController submarine, SceneObject pivot)
    {
        submarine.pivotTransform = pivot.Transform;
        // The collider around the centre of the submarine does not reach to the bow.
        pivot.AddChild("Bow", new(0, -.3f, 1.8f)).Add<SphereCollider>(static sphere => sphere.Radius = 1.1f).Friction = 0;
        submarine.animator = pivot.AddPrefab(SubmarineModels.Hull).Require<Animator>();
        var hull = submarine.animator.Require(Joint.Body).Object;
        submarine.propellerTransform = hull.AddChild("Propeller", new(0, -.35f, -3.1f)).AddRenderer(SubmarineModels.Propeller).Transform;
        submarine.bubbleEmitters = [hull.AddChild("Wake", new(0, -.35f, -3.3f), scale: 2).AddParticles(AirBubbles.Stream)];
        submarine.snapPegs = [.. Enumerable.Range(0, 3).Select(AddSeat)];
        submarine.lid = AddLid(submarine, hull);

        SubmarineSnapPeg AddSeat(int index)
        {
            var seat = hull.AddChild("Seat", new(0, .28f, 1.05f * (1 - index)), new(0, 25, 0)).Add<SubmarineSnapPeg>();
            seat.submarine = submarine;
            seat.IsSitPegForHuman = true;
            seat.IsMountPegForHuman = true;
            return seat;
        }
    }

    static SubmarineLid AddLid(SubmarineController submarine, SceneObject hull)
    {
        // The hinge is rotated by 180 degrees, so that a positive rotation around the x axis lifts the front of the lid.
        var lid = hull.AddChild("Hinge", SubmarineModels.Hinge, new(0, 180, 0)).AddChild("Lid").Add<SubmarineLid>();
        var dome = lid.Object.AddChild("Dome", SubmarineModels.Hinge with { Y = -SubmarineModels.Hinge.Y }, new(0, 180, 0));
        var glass = dome.AddChild("Glass").AddRenderer(SubmarineModels.Glass, RenderRole.Transparent);
        glass.Colour = Palette.Sky.Mix(Palette.Milk, .2f);
        glass.Opacity = .32f;
        dome.AddRenderer(SubmarineModels.LidFrame);
        lid.submarine = submarine;
        // The touch area of the lid is thin, so that the passengers are in front of it and receive touches first.
        lid.touchArea = dome.AddTouchArea(new Vector3(.1f, 2, 4), new(0, 1.4f, 0));
        return lid;
    }
}
