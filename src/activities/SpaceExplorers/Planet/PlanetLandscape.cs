namespace Mobbi.SpaceExplorers;

/// <summary>
/// Landscape of the planet, assembled from random surface sections. Sections with a flag hole alternate with hills and geysers.
/// </summary>
sealed class PlanetLandscape(PlanetMissionController game)
{
    bool isFirstPlay = true;

    /// <summary>Replaces all surface sections of the planet.</summary>
    /// <param name="correctColour">Colour of the current flag, used for exactly one flag hole.</param>
    /// <param name="otherColours">Colours for the other flag holes.</param>
    public void CreateNewSurfaces(FlagColors correctColour, FlagColors[] otherColours)
    {
        var points = game.planetSurfaceScenesPoints;
        // In the first round, the correct hole is near the landing place.
        int correctIndex = isFirstPlay ? 1 : GameRandom.Range(0, points.Length);
        isFirstPlay = false;
        var wrongColours = CopyAndShuffle(otherColours);
        var flagSurfaces = CopyAndShuffle(game.surfaceScenesTemplates);
        var geyserSurfaces = CopyAndShuffle(game.surfaceGeyserTemplates);
        for (int i = 0; i < points.Length; i++)
        {
            var holeColour = i == correctIndex ? correctColour : wrongColours[i];
            points[i].SetNewSurface(flagSurfaces[i], surface => SetUpFlagSurface(surface, holeColour));
        }
        CreateHillsAndGeysers(new(geyserSurfaces));
    }

    static T[] CopyAndShuffle<T>(T[] items)
    {
        T[] shuffledItems = [.. items];
        GameRandom.Shuffle(shuffledItems);
        return shuffledItems;
    }

    void SetUpFlagSurface(PlanetSurface surface, FlagColors holeColour)
    {
        ApplySurfaceColours(surface);
        surface.SetActiveSnapPeg(holeColour);
    }

    /// <summary>Tints the rocks of a surface section in the planet's colour.</summary>
    void ApplySurfaceColours(PlanetSurface surface)
    {
        foreach (var part in surface.stones) part.Colour = game.backgroundSufaceSetup.Stone;
    }

    void CreateHillsAndGeysers(Queue<PlanetSurface> unusedGeysers)
    {
        const float GeyserChance = .5f;
        foreach (var point in game.planetSurfaceHillsPoints)
        {
            bool isGeyser = unusedGeysers.Count > 0 && GameRandom.NextValue <= GeyserChance;
            var template = isGeyser ? unusedGeysers.Dequeue() : GameRandom.Pick(game.surfaceHillsTemplates);
            point.SetNewSurface(template, ApplySurfaceColours);
        }
    }
}
