namespace Mobbi.SpaceShuttle;

/// <summary>
/// Keeps track of the current constellation and of the star where the next line starts. Also finds the star at a touched position.
/// </summary>
public sealed class StarGazingController : Component
{
    /// <summary>
    /// Result of a touch on the sky: it hit no star, a star that completes a connection of the constellation, or a star that does not.
    /// </summary>
    public enum ValidationResult { Failed, Succeeded_CorrectConnection, Succeeded_WrongCotConnection }

    /// <summary>Radius of the touch area around each star, in units.</summary>
    const float pointRadius = .35f;

    /// <summary>Delay between a tap on the star brick and the drawing hint, in seconds.</summary>
    const float HintDelay = 1.1f;

    /// <summary>All constellations, in the order of their appearance.</summary>
    public StarGazingConstellation[] levels = [];

    readonly ConstellationOrder order;
    Coroutine? hint;

    public StarGazingController() => order = new(this);

    /// <summary>Raised when the player draws on the sky or touches a star.</summary>
    public event Action? OnStargazingInput;

    /// <summary>Current constellation, or null until the player has tapped the star brick.</summary>
    public StarGazingConstellation? CurrentLevel { get; private set; }

    public bool IsStargazingInit => CurrentLevel is not null;

    /// <summary>Star where the next line starts. Only valid if there is a constellation.</summary>
    public StarGazingStar currentStar { get; private set; } = null!;

    /// <summary>Index of the connection that the player drew last, or -1 if that line does not belong to the constellation.</summary>
    public int connectionIndex { get; private set; } = -1;

    /// <summary>Connection that the player drew last, or null if that line does not belong to the constellation.</summary>
    public PreviewConnection? LastConnection => connectionIndex >= 0 ? CurrentLevel!.previewConnections[connectionIndex] : null;

    StarGazingInput Sky => field ??= this.Require<StarGazingInput>();

    /// <summary>Shows the next constellation and returns it. Called when the player taps the star brick.</summary>
    public StarGazingConstellation InitStargazing()
    {
        var level = SelectNextLevel();
        StartLineFrom(level.stars[0]);
        After(ref hint, HintDelay, InviteToPlay);
        return level;
    }

    /// <summary>Replaces the current constellation with the next one, and returns it.</summary>
    StarGazingConstellation SelectNextLevel()
    {
        ResetLevel();
        var level = order.TakeNext();
        CurrentLevel = level;
        Sky.StartConstellation(level);
        level.Reveal();
        return level;
    }

    /// <summary>Makes a star the start of the next line, and highlights it.</summary>
    void StartLineFrom(StarGazingStar star)
    {
        currentStar = star;
        RestoreStarsColor();
    }

    // Makes only the star at which the next line starts glow.
    void RestoreStarsColor()
    {
        if (CurrentLevel is not { } level) return;
        foreach (var star in level.stars)
        {
            if (star == currentStar) star.Highlight(level.GlowColor);
            else star.ResetHighlight();
        }
    }

    /// <summary>Removes the current constellation from the sky.</summary>
    public void ResetLevel()
    {
        hint?.Stop();
        Sky.ResetLevel();
        if (CurrentLevel is not { } level) return;
        level.Hide();
        var picture = level.Constellation;
        picture.FadeOut(() => picture.Object.IsActive = false);
    }

    /// <summary>
    /// Checks whether a touch hits another star than the current one, and whether the constellation connects the two. A star that is hit
    /// becomes the start of the next line.
    /// </summary>
    /// <param name="position">Touched position. Snaps to the position of the star that is hit, if there is one.</param>
    public ValidationResult ValidatePosition(ref Vector3 position)
    {
        if (FindNextStarAt(position) is not { } star) return ValidationResult.Failed;
        position = star.Transform.Position;
        ContinueFrom(star);
        return LastConnection is not null ? ValidationResult.Succeeded_CorrectConnection : ValidationResult.Succeeded_WrongCotConnection;
    }

    /// <summary>Returns the star at a point, or null if there is none. Ignores the star where the next line starts.</summary>
    public StarGazingStar? FindNextStarAt(Vector3 point)
    {
        if (CurrentLevel is not { } level || IsColliding(point, currentStar.Transform.Position, pointRadius)) return null;
        return Array.Find(level.stars, star => IsColliding(point, star.Transform.Position, pointRadius));
    }

    /// <summary>Ends the current line at a star, and starts the next line there.</summary>
    public void ContinueFrom(StarGazingStar star)
    {
        connectionIndex = CurrentLevel!.GetConnectionIndex(currentStar, star);
        StartLineFrom(star);
    }

    public static bool IsColliding(Vector3 point, Vector3 star, float radius) => Vector3.Distance(point, star) <= radius;

    /// <summary>
    /// Shows a hint for drawing one of the constellation's missing connections. If no missing connection starts at the current star,
    /// selects another one. Has no effect while the player is drawing.
    /// </summary>
    public void InviteToPlay()
    {
        if (!IsStargazingInit || Sky.IsDragging || Sky.IsShowingHint || Sky.MissingConnections.Count == 0) return;
        var connection = Sky.MissingConnections.Find(missing => missing.Contains(currentStar));
        if (connection is null)
        {
            connection = Sky.MissingConnections[0];
            StartLineFrom(connection.firstStar);
        }
        var target = connection.firstStar == currentStar ? connection.secondStar : connection.firstStar;
        Sky.StartInviteToPlay(currentStar, target);
    }

    public void FireStarGazingInputEvent() => OnStargazingInput?.Invoke();
}
