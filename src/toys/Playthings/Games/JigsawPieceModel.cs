namespace Toybox.Toys.Playthings;

/// <summary>Model of a piece of a jigsaw puzzle.</summary>
static class JigsawPieceModel
{
    /// <summary>
    /// Draws a piece of a jigsaw puzzle. The values are 1 for a side with a knob, -1 for a side with a hole, and 0 for a straight edge.
    /// </summary>
    public static void Draw(MeshBuilder mesh, int leftKnob, int rightKnob, int bottomKnob, int topKnob)
    {
        const float HalfWidth = .5f;
        const float HalfNeckWidth = .1f;
        const float KnobRadius = .15f;
        const float KnobStartAngle = 215;
        const float KnobArc = 250;
        var corners = new List<Vector2>();
        AddSide(0, bottomKnob);
        AddSide(90, rightKnob);
        AddSide(180, topKnob);
        AddSide(270, leftKnob);
        using (mesh.PushTransform(new Vector3(0, .08f, 0), pitch: 90))
            mesh.AddExtruded(mesh.RoundedOutline(radius: .05f, [.. corners]), thickness: .16f, edgeRadius: .045f);

        // As seen from the centre, each side of the jigsaw piece is drawn from left to right.
        void AddSide(float angle, int knobDirection)
        {
            var right = Angle.Direction(angle);
            Vector2 outward = new(right.Y, -right.X);
            AddCorner(-HalfWidth, 0);
            if (knobDirection == 0) return;
            AddCorner(-HalfNeckWidth, 0);
            int steps = mesh.GetStepCount(8, min: 5);
            for (int i = 0; i <= steps; i++)
            {
                var position = Angle.Direction(KnobStartAngle - i * KnobArc / steps) * KnobRadius;
                AddCorner(position.X, knobDirection * (position.Y + KnobRadius * 1.25f));
            }
            AddCorner(HalfNeckWidth, 0);

            void AddCorner(float x, float y) => corners.Add(x * right + (HalfWidth + y) * outward);
        }
    }
}
