namespace Mobbi.FireRescue.Tests;

/// <summary>
/// Automated playthrough of the hose puzzle: routes the hose around the sleeping figures to the outlet level with the fire, the flower or
/// the flag, until all three have been watered.
/// </summary>
sealed class HosePlaythrough() : Playthrough("FireRescue/Hose")
{
    const int MaxLevels = 8;

    WhoseHoseSceneController game = null!;
    WhoseHoseSystem board = null!;

    // Whether the player can use the board of the hose puzzle. The fireman's demonstration has then ended.
    bool IsReady => board.Get<MobbiTouchInput>() is { IsDraggable: true };

    protected override void Play()
    {
        game = Require<WhoseHoseSceneController>();
        board = game.game;
        HashSet<IWhoseHoseWinningTarget> wateredTargets = [];
        // The first level has no sleepers and no figures that can get wet.
        for (int level = 0; level < 2 || wateredTargets.Count < 3 && level < MaxLevels; level++)
        {
            var hasWon = ListenFor("kids_cheer");
            WaitUntil("the fireman lets the child play", () => IsReady);
            Wait(.5f);
            var target = FindTarget()!;
            bool shouldPhotograph = wateredTargets.Add(target);
            if (shouldPhotograph) TakeScreenshot(GetQuestion(target));
            WaterTarget(target, shouldPhotograph, hasWon);
            WaitForReward("all cheer, and there are fireworks", hasWon);
        }
    }

    static string GetQuestion(IWhoseHoseWinningTarget target) => target switch
    {
        WhoseHoseFire => "Where is the fire?",
        WhoseHoseFlower => "Who is thirsty?",
        _ => "Who wants to spin?",
    };

    void WaterTarget(IWhoseHoseWinningTarget target, bool shouldPhotograph, Func<bool> hasWon)
    {
        bool triesWrongOutletFirst = PickRandom(false, false, true);
        RepeatUntil("the right one has got its water", hasWon, TryWater);

        void TryWater()
        {
            const float FlowerWateringSeconds = 2.8f;
            const float SprayingSeconds = .6f;
            if (!IsReady) return;
            var outlet = triesWrongOutletFirst ? PickRandom(board.endBricks) : FindOutlet();
            if (outlet is null) return;
            triesWrongOutletFirst = false;
            LayHoseTo(outlet);
            if (!board.IsComplete) return;
            Wait(target is WhoseHoseFlower ? FlowerWateringSeconds : SprayingSeconds);
            if (shouldPhotograph) TakeScreenshot("Water!");
        }
    }

    void LayHoseTo(WhoseHoseBrick outlet)
    {
        var path = FindPath(board, outlet);
        if (path.Count == 0) throw Failure("No way leads to the outlet.");
        DragAlong(path[0], path.Skip(1).Select(static brick => (Target)brick), secondsPerTarget: .12f);
    }

    IWhoseHoseWinningTarget? FindTarget() =>
        FindAll<IWhoseHoseWinningTarget>().Find(static target => target.gameObject.IsActiveInHierarchy);

    // Returns the outlet of the hose puzzle at the height of the target, or null if there is no target.
    WhoseHoseBrick? FindOutlet()
    {
        if (FindTarget() is not { } target) return null;
        float targetHeight = target.transform.Position.Y;
        return board.endBricks
            .Where(static end => end.endPosition != WhoseHoseBrick.Position.Self)
            .MinBy(end => MathF.Abs(end.Transform.Position.Y - targetHeight - 1));
    }

    /// <summary>
    /// Returns the path for the finger: back along the existing hose to its start, then by the shortest route to an outlet. Empty if the
    /// outlet is unreachable.
    /// </summary>
    static List<WhoseHoseBrick> FindPath(WhoseHoseSystem board, WhoseHoseBrick goal)
    {
        // The existing hose may lead in the wrong direction, so it is rolled up first.
        List<WhoseHoseBrick> returnPath = [.. board.Hose.Reverse()];
        var from = returnPath.Count > 0 ? returnPath[^1] : board.startBrick;
        Dictionary<WhoseHoseBrick, WhoseHoseBrick?> cameFrom = new() { [from] = null };
        Queue<WhoseHoseBrick> frontier = new([from]);
        while (frontier.TryDequeue(out var brick) && brick != goal)
        {
            foreach (var next in board.brickGrid)
            {
                if (!next.IsAdjacentTo(brick) || !IsOpen(next)) continue;
                bool isFirstVisit = cameFrom.TryAdd(next, brick);
                if (isFirstVisit) frontier.Enqueue(next);
            }
        }
        List<WhoseHoseBrick> path = [];
        if (!cameFrom.ContainsKey(goal)) return path;
        for (var brick = goal; brick is not null; brick = cameFrom[brick]) path.Insert(0, brick);
        return returnPath.Count > 1 ? [.. returnPath[..^1], .. path] : path;

        bool IsOpen(WhoseHoseBrick brick) => !brick.IsObstacle && (brick == goal || brick.endPosition == WhoseHoseBrick.Position.None);
    }
}
