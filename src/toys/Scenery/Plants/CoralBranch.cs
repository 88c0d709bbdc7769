namespace Toybox.Toys.Scenery;

/// <summary>Branch of a coral. It forks into thinner branches.</summary>
/// <param name="Lean">Angle between the branch and the vertical, in degrees. Positive to the left.</param>
/// <param name="Angle">Rotation around the vertical axis, in degrees.</param>
/// <param name="ForkCount">Number of successive forks along the branch and its side branches. 0 for a tip.</param>
readonly record struct CoralBranch(Vector3 Start, float Lean, float Angle, float Length, float Thickness, int ForkCount)
{
    Vector3 End => Start + Vector3.Transform(Vector3.UnitY, Toybox.Angle.Euler(0, Angle, Lean)) * Length;

    /// <summary>Draws the branch and all its side branches.</summary>
    public void Draw(MeshBuilder mesh)
    {
        float thickness = Thickness;
        int segments = mesh.Level == DetailLevel.Near ? 9 : 7;
        var middle = Vector3.Lerp(Start, End, .5f) + new Vector3(0, .05f, 0);
        mesh.AddTube(segments, t => thickness * (1 - .15f * t), Start, middle, End);
        if (ForkCount == 0) return;
        CreateSideBranch(position: .78f, leanChange: -34, angleChange: 20, relativeLength: .72f).Draw(mesh);
        CreateSideBranch(position: .88f, leanChange: 30, angleChange: -25, relativeLength: .75f).Draw(mesh);
    }

    /// <param name="position">Where the side branch begins, from 0 at the start of this branch to 1 at its end.</param>
    CoralBranch CreateSideBranch(float position, float leanChange, float angleChange, float relativeLength) => new(
        Vector3.Lerp(Start, End, position), Lean + leanChange, Angle + angleChange,
        Length * relativeLength, Thickness * .8f, ForkCount - 1);
}
