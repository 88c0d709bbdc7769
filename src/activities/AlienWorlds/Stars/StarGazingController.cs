namespace Mobbi.SpaceShuttle;

/// <summary>Knows which picture is being drawn, from which star the next line starts, and which star a finger means.</summary>
public sealed class StarGazingController : Component
{
    public enum ValidationResult { Failed, Succeeded_CorrectConnection, Succeeded_WrongCotConnection }

    /// <summary>Units around a star within which a finger means it.</summary>
    const float pointRadius = .35f;

    /// <summary>Seconds until the child is shown how, while the stars still come out.</summary>
    const float HintDelay = 1.1f;

    public StarGazingConstellation[] levels = [];

    int currentLevelIndex = -1;
    int currentStartIndex = -1;
    Coroutine? hint;

    public event Action? OnStargazingInput;

    /// <summary>None before the first tap on the brick.</summary>
    public StarGazingConstellation? CurrentLevel { get; private set; }

    public bool IsStargazingInit => CurrentLevel is not null;

    /// <summary>Where the next line starts, once there are stars.</summary>
    public StarGazingStar currentStar { get; private set; } = null!;

    /// <summary>Of the line that the last star has closed; -1 if it does not belong to the picture.</summary>
    public int connectionIndex { get; private set; } = -1;

    StarGazingInput Sky => field ??= this.Require<StarGazingInput>();

    /// <summary>Brings out the next picture.</summary>
    public StarGazingConstellation InitStargazing()
    {
        var level = SelectNextLevel();
        StartFrom(level.stars[0]);
        After(ref hint, HintDelay, InviteToPlay);
        return level;
    }

    /// <summary>The sky is dark again.</summary>
    public void ResetLevel()
    {
        hint?.Stop();
        Sky.ResetLevel();
        if (CurrentLevel is not { } level) return;
        level.Hide();
        level.Constellation.Object.IsActive = false;
    }

    /// <summary>
    /// Asks which star is meant. That is where the next line starts, whether the line to it belongs to the picture or not, and the point
    /// moves onto it.
    /// </summary>
    public ValidationResult ValidatePosition(ref Vector3 position)
    {
        if (CurrentLevel is not { } level) return ValidationResult.Failed;
        var point = position;
        if (IsColliding(point, currentStar.Transform.Position, pointRadius)) return ValidationResult.Failed;
        if (Array.Find(level.stars, star => IsColliding(point, star.Transform.Position, pointRadius)) is not { } touched)
            return ValidationResult.Failed;
        position = touched.Transform.Position;
        connectionIndex = level.GetConnectionIndex(currentStar, touched);
        StartFrom(touched);
        return connectionIndex >= 0 ? ValidationResult.Succeeded_CorrectConnection : ValidationResult.Succeeded_WrongCotConnection;
    }

    public static bool IsColliding(Vector3 point, Vector3 star, float radius) => Vector3.Distance(point, star) <= radius;

    /// <summary>Shows a line that has not been drawn yet. If none starts from the current star, the next line starts elsewhere.</summary>
    public void InviteToPlay()
    {
        if (!IsStargazingInit || Sky.IsShowingHint || Sky.MissingLines.Count == 0) return;
        var star = currentStar;
        var line = Sky.MissingLines.Find(line => line.Contains(star)) ?? Sky.MissingLines[0];
        if (!line.Contains(star)) StartFrom(star = line.firstStar);
        Sky.StartInviteToPlay(star, line.firstStar == star ? line.secondStar : line.firstStar);
    }

    public void FireStarGazingInputEvent() => OnStargazingInput?.Invoke();

    // Only the current star glows.
    void RestoreStarsColor()
    {
        if (CurrentLevel is not { } level) return;
        foreach (var star in level.stars)
        {
            if (star == currentStar) star.Highlight(level.GlowColor);
            else star.ResetHighlight();
        }
    }

    void StartFrom(StarGazingStar star)
    {
        currentStar = star;
        RestoreStarsColor();
    }

    // From anywhere to the last one, then the first one, and then from anywhere again.
    StarGazingConstellation SelectNextLevel()
    {
        ResetLevel();
        if (currentStartIndex < 0 || currentLevelIndex < currentStartIndex)
        {
            currentLevelIndex = Chance.Range(0, levels.Length);
            currentStartIndex = currentLevelIndex;
        }
        else if (++currentLevelIndex == levels.Length)
        {
            currentLevelIndex = 0;
            currentStartIndex = -1;
        }
        var level = CurrentLevel = levels[currentLevelIndex];
        Sky.Begin(level);
        level.Reveal();
        return level;
    }
}
