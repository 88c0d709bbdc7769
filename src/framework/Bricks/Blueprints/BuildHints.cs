namespace Mobbi;

/// <summary>Hints for an idle player: highlights the next target position of a model, and makes a matching brick hop.</summary>
sealed class BuildHints(BuildBlueprint blueprint)
{
    const float PopUpDuration = .3f;

    // Initial angle by which a misplaced brick wobbles, in degrees.
    const float WobbleAngle = 14;

    const float WobbleDuration = 1.2f;

    Coroutine? highlightAnimation;
    SceneObject? blockHighlighter;

    /// <summary>Whether the next target position cannot be filled, because it is blocked or no matching brick can be moved there.</summary>
    public bool IsNextPositionBlocked => !NextMarker.AcceptableBrick.SimilarBlocks.Exists(CanBePlaced);

    PositionMarker NextMarker => blueprint.NextMarker;

    /// <summary>Highlights the next target position of the model, unless it is already highlighted.</summary>
    public void HighlightNextPosition(IFreeBuildController controller)
    {
        if (blockHighlighter.AliveOrNull() is { IsActive: true }) return;
        blockHighlighter = controller.HighlightOption(NextMarker.AcceptableBrick.highlightChoice);
        if (!blockHighlighter.IsAlive()) return;
        blockHighlighter.Transform.Position = NextMarker.Transform.Position;
        blockHighlighter.Transform.LocalScale = Vector3.One;
        blockHighlighter.IsActive = true;
        PopUp(blockHighlighter, controller.HighlightAnimation);
    }

    void PopUp(SceneObject highlighter, KeyframeCurve curve) => blueprint.Over(ref highlightAnimation, PopUpDuration,
        progress => highlighter.Transform.LocalScale = new(1, curve.Evaluate(progress), 1),
        asLongAs: () => highlighter.IsAlive() && blueprint is { IsBuildComplete: false, IsTapPlayer: true });

    public void HideHighlighter() => blockHighlighter.AliveOrNull()?.IsActive = false;

    /// <summary>
    /// Makes a loose brick hop if it fits the next target position. If there is no such brick, or if the position is blocked, makes a
    /// misplaced brick wobble.
    /// </summary>
    public void AnimateHintBrick()
    {
        var fittingBricks = NextMarker.AcceptableBrick.SimilarBlocks;
        var looseBrick = fittingBricks.Find(IsLoose);
        looseBrick?.HintWobble();
        if (looseBrick is null) WobbleMisplaced(fittingBricks.Concat(blueprint.buildComponenets));
        else if (!HasRoom(looseBrick)) WobbleMisplaced(blueprint.buildComponenets);
    }

    /// <summary>Makes the first misplaced brick that can be removed wobble, as a hint for the player.</summary>
    static void WobbleMisplaced(IEnumerable<FreeBuildKiroBrick> bricks)
    {
        if (bricks.FirstOrDefault(IsMisplaced) is not { } misplaced) return;
        misplaced.Transform.PunchRotation(new(0, 0, WobbleAngle), WobbleDuration, vibrato: 5);
        misplaced.controller.PlayPromptAudio();
    }

    static bool IsLoose(FreeBuildKiroBrick brick) => brick.AliveOrNull() is { IsClicked: false, IsLocked: false };

    static bool IsMisplaced(FreeBuildKiroBrick brick) =>
        brick.AliveOrNull() is { IsClicked: true, IsLocked: false, IsDragged: false, IsAnchoredBlocked: false };

    bool CanBePlaced(FreeBuildKiroBrick brick) =>
        brick.AliveOrNull() is { IsLocked: false, IsAnchoredBlocked: false } && HasRoom(brick);

    bool HasRoom(FreeBuildKiroBrick brick) => !brick.CollidesAt(NextMarker.Transform.Position);
}
