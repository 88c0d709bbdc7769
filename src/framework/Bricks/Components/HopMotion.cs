namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Animates a figure hopping down from a building in an arc.</summary>
/// <param name="height">Height of the arc above the straight line to the landing position, in units.</param>
sealed class HopMotion(Transform figure, Vector3 landingPosition, Quaternion landingRotation, float height)
{
    readonly Vector3 position = figure.Position;
    readonly Quaternion rotation = figure.Rotation;

    /// <summary>Sets the figure's pose for a given progress of the hop, from 0 to 1.</summary>
    public void MoveTo(float progress)
    {
        float arc = height * MathF.Sin(progress * MathF.PI);
        figure.SetPose(Vector3.Lerp(position, landingPosition, progress).Add(y: arc),
            Quaternion.Lerp(rotation, landingRotation, progress));
    }

    /// <summary>Ends the hop by moving the figure to its exact landing pose.</summary>
    public void Land() => figure.SetPose(landingPosition, landingRotation);
}
