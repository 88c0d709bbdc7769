namespace Mobbi;

/// <summary>How a child who does not play is helped with a model: the next spot is shown, and a brick that fits there hops.</summary>
sealed class BuildHints(BuildBlueprint model)
{
    const float PulseDuration = .3f;

    Coroutine? pulsing;
    SceneObject? blockHighlighter;

    /// <summary>No brick can go to the next spot: another one stands there, or on those that fit.</summary>
    public bool IsSpotBlocked => !NextSpot.AcceptableBrick.SimilarBlocks.Exists(brick =>
        brick.IsAlive() && brick is { IsLocked: false, IsAnchoredBlocked: false } && HasRoom(brick));

    PositionMarker NextSpot => model.BrickPositions[model.GetTapPosition()];

    /// <summary>Shows the next spot, but not to a child who drags, and not twice.</summary>
    public void ShowSpot(IFreeBuildController controller)
    {
        if (!model.IsTapPlayer || blockHighlighter.IsAlive() && blockHighlighter.IsActive)
        {
            model.IsTapPlayer = true;
            return;
        }
        blockHighlighter = controller.HighlightOption(NextSpot.AcceptableBrick.highlightChoice);
        if (!blockHighlighter.IsAlive()) return;
        blockHighlighter.Transform.Position = NextSpot.Transform.Position;
        blockHighlighter.Transform.LocalScale = Vector3.One;
        blockHighlighter.IsActive = true;
        PopUp(blockHighlighter, controller.HighlightAnimation);
    }

    public void HideSpot() => blockHighlighter.OrNull()?.IsActive = false;

    /// <summary>If none lies around that fits, one that stands in a wrong place rocks there, or whatever is in its way.</summary>
    public void HopBrick()
    {
        var fitting = NextSpot.AcceptableBrick.SimilarBlocks;
        if (fitting.Find(static brick => brick.IsAlive() && !brick.IsClicked && !brick.IsLocked) is { } loose)
        {
            loose.HintWobble();
            if (!HasRoom(loose)) Rock(model.buildComponenets);
        }
        else Rock(fitting.Concat(model.buildComponenets));
    }

    bool HasRoom(FreeBuildKiroBrick brick)
    {
        var position = NextSpot.Transform.Position;
        brick.UpdateWorldOutline(position.X, position.Y);
        bool hasRoom = !BrickBuilding.Instance.OutlineCollidesAnchoredBricks(brick.OutlineWorld);
        brick.UpdateWorldOutline();
        return hasRoom;
    }

    /// <summary>The first one that stands wrong and can be taken.</summary>
    static void Rock(IEnumerable<FreeBuildKiroBrick> bricks)
    {
        if (bricks.FirstOrDefault(IsMisplaced) is not { } stray) return;
        stray.Transform.PunchRotation(new(0, 0, 14), 1.2f, vibrato: 5);
        stray.controller.PlayPromptAudio();
    }

    static bool IsMisplaced(FreeBuildKiroBrick brick) =>
        brick.IsAlive() && brick is { IsClicked: true, IsLocked: false, IsDragged: false, IsAnchoredBlocked: false };

    void PopUp(SceneObject highlighter, KeyCurve curve) => model.Over(ref pulsing, PulseDuration,
        progress => highlighter.Transform.LocalScale = new(1, curve.Evaluate(progress), 1),
        asLongAs: () => highlighter.IsAlive() && model is { IsBuildComplete: false, IsTapPlayer: true });
}
