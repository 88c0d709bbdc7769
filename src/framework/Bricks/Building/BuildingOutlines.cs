namespace Mobbi;

/// <summary>Collision outlines of everything on a <see cref="BrickBuilding"/>: bricks, people, figures and animals.</summary>
sealed class BuildingOutlines(BrickBuilding building)
{
    IEnumerable<IOutlined> Obstacles =>
        [.. building.AnchoredKiroBricks, .. building.AnchoredAnimalBricks, .. building.AnchoredHumanBricks];

    /// <summary>Whether a closed outline collides with any part of the building. A brick does not collide with its own outline.</summary>
    public bool CollideWith(Vector2[] outline)
    {
        if (DebugLines.AreShown) Show(outline);
        return CollidesWithAny(building.AnchoredKiroBricks, outline)
            || CollidesWithAny(building.AnchoredHumanBricks, outline)
            || CollidesWithAny(building.AnchoredAnimalBricks, outline);
    }

    /// <summary>Moves all outlines to the current positions of their objects.</summary>
    public void Update()
    {
        foreach (var obstacle in Obstacles) obstacle.UpdateWorldOutline();
    }

    // The list is not enumerated through an interface, because collisions are checked many times per frame.
    static bool CollidesWithAny<T>(List<T> obstacles, Vector2[] outline) where T : IOutlined
    {
        foreach (var obstacle in obstacles)
            if (obstacle.OutlineWorld != outline && GeometryClasses.DoOutlinesCollide(outline, obstacle.OutlineWorld)) return true;
        return false;
    }

    void Show(Vector2[] outline)
    {
        RgbaColour startColour = Palette.Poppy;
        RgbaColour endColour = Palette.Honey;
        GeometryClasses.DebugLine(outline, startColour, endColour);
        foreach (var obstacle in Obstacles) GeometryClasses.DebugLine(obstacle.OutlineWorld, startColour, endColour);
    }
}
