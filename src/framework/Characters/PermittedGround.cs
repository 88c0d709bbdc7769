namespace Mobbi;

/// <summary>
/// Ground that a character may walk on from its start position. It must not leave a <see cref="WalkArea"/> or enter water, unless it is
/// already outside the area or in water.
/// </summary>
readonly struct PermittedGround(IRepositionable figure, Vector3 start)
{
    // Area on which the figure must stay, or null if it has already left the area.
    readonly WalkArea? area = FindArea(figure, start);
    readonly List<ModelRenderer> forbiddenWaters = FindForbiddenWaters(figure, start);

    /// <summary>Whether the character may walk to a position in a straight line.</summary>
    public bool IsReachable(Vector3 position)
    {
        if (area?.IsPathClear(start, position) == false) return false;
        return !forbiddenWaters.Exists(water => IsInWater(position, water));
    }

    static WalkArea? FindArea(IRepositionable figure, Vector3 start) =>
        WalkArea.FindFor(figure.Transform.Object.Scene) is { } area && area.IsFree(start) ? area : null;

    // Returns the waters that the figure must not enter. A figure that already stands in water may go anywhere.
    static List<ModelRenderer> FindForbiddenWaters(IRepositionable figure, Vector3 start)
    {
        var scene = figure.Transform.Object.Scene;
        var waters = Scenes.FindAll<ModelRenderer>()
            .FindAll(renderer => renderer.Role == RenderRole.Water && renderer.Object.Scene.SharesWorldWith(scene));
        return waters.Exists(water => IsInWater(start, water)) ? [] : waters;
    }

    static bool IsInWater(Vector3 position, ModelRenderer water) =>
        water.Bounds.DistanceTo(position with { Y = water.Bounds.Min.Y }) == 0;
}
