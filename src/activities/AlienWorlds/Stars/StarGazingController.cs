namespace Mobbi.SpaceShuttle;

/// <summary>
/// Keeps track of the current constellation and of the star at which the next line starts, and finds the star at a touched position.
/// </summary>
public sealed class StarGazingController : Component
{
    /// <summary>Result of a touch: no star, a connection of the constellation, or a wrong connection.</summary>
    public enum ValidationResult { Failed, Succeeded_CorrectConnection, Succeeded_WrongCotConnection }

    /// <summary>Distance from a star within which a touch counts, in units.</summary>
    const float pointRadius = .35f;

    /// <summary>Delay between a tap on the star brick and the hint, in seconds.</summary>
    const float HintDelay = 1.1f;

    /// <summary>All constellations.</summary>
    public StarGazingConstellation[] levels = [];

    /// <summary>Index of the current constellation, or -1.</summary>
    int currentLevelIndex = -1;

    /// <summary>Index of the constellation at which the current pass started, or -1.</summary>
    int currentStartIndex = -1;

    Coroutine? hint;

    /// <summary>Raised when the player draws or touches a star.</summary>
    public event Action? OnStargazingInput;

    /// <summary>The current constellation. Null until the player has tapped the star brick.</summary>
    public StarGazingConstellation? CurrentLevel { get; private set; }

    public bool IsStargazingInit => CurrentLevel is not null;

    /// <summary>Star at which the next line starts. Only valid if there is a constellation.</summary>
    public StarGazingStar currentStar { get; private set; } = null!;

    /// <summary>Index of the connection that the player has drawn last, or -1 if it was wrong.</summary>
    public int connectionIndex { get; private set; } = -1;

    StarGazingInput Sky => field ??= this.Require<StarGazingInput>();

    /// <summary>Shows the next constellation, and returns it. Called when the player taps the star brick.</summary>
    public StarGazingConstellation InitStargazing()
    {
        var level = SelectNextLevel();
        StartFrom(level.stars[0]);
        After(ref hint, HintDelay, InviteToPlay);
        return level;
    }

    /// <summary>Removes the current constellation.</summary>
    public void ResetLevel()
    {
        hint?.Stop();
        Sky.ResetLevel();
        if (CurrentLevel is not { } level) return;
        level.Hide();
        level.Constellation.Object.IsActive = false;
    }
    /// <summary>
    /// Returns whether there is another star at a position, and whether it is connected to the current star. The next line starts at the
    /// new star in either case.
    /// </summary>
    /// <param name="position">The touched position. If there is a star, it is replaced by the position of the star.</param>
    public ValidationResult ValidatePosition(ref Vector3 position)
    {
        if (CurrentLevel is not { } level) return ValidationResult.Failed;
        var point = position;
        if (IsColliding(point, currentStar.Transform.Position, pointRadius)) return ValidationResult.Failed;
        var touched = Array.Find(level.stars, star => IsColliding(point, star.Transform.Position, pointRadius));
        if (touched is null) return ValidationResult.Failed;
        position = touched.Transform.Position;
        connectionIndex = level.GetConnectionIndex(currentStar, touched);
        StartFrom(touched);
        return connectionIndex >= 0 ? ValidationResult.Succeeded_CorrectConnection : ValidationResult.Succeeded_WrongCotConnection;
    }

    public static bool IsColliding(Vector3 point, Vector3 star, float radius) => Vector3.Distance(point, star) <= radius;

    /// <summary>
    /// Shows the player how to draw one of the missing connections. If none of them starts at the current star, the current star changes.
    /// </summary>
    public void InviteToPlay()
    {
        if (!IsStargazingInit || Sky.IsShowingHint || Sky.MissingLines.Count == 0) return;
        var connection = Sky.MissingLines.Find(line => line.Contains(currentStar));
        if (connection is null)
        {
            connection = Sky.MissingLines[0];
            StartFrom(connection.firstStar);
        }
        var target = connection.firstStar == currentStar ? connection.secondStar : connection.firstStar;
        Sky.StartInviteToPlay(currentStar, target);
    }

    public void FireStarGazingInputEvent() => OnStargazingInput?.Invoke();

    // Makes only the current star glow.
    void RestoreStarsColor()
    {
        if (CurrentLevel is not { } level) return;
        foreach (var star in level.stars)
        {
            if (star == currentStar) star.Highlight(level.GlowColor);
            else star.ResetHighlight();
        }
    }

    /// <summary>Sets the star at which the next line starts.</summary>
    void StartFrom(StarGazingStar star)
    {
        currentStar = star;
        RestoreStarsColor();
    }

    /// <summary>
    /// Shows the next constellation. The order starts with a random one and continues to the last one. After the first one, it starts again
    /// with a random one.
    /// </summary>
    StarGazingConstellation SelectNextLevel()
    {
        ResetLevel();
        AdvanceLevelIndex();
        var level = levels[currentLevelIndex];
        CurrentLevel = level;
        Sky.Begin(level);
        level.Reveal();
        return level;
    }

    void AdvanceLevelIndex()
    {
        bool isPassOver = currentStartIndex < 0 || currentLevelIndex < currentStartIndex;
        if (isPassOver)
        {
            currentLevelIndex = Chance.Range(0, levels.Length);
            currentStartIndex = currentLevelIndex;
            return;
        }
        currentLevelIndex++;
        if (currentLevelIndex < levels.Length) return;
        currentLevelIndex = 0;
        currentStartIndex = -1;
    }
}
