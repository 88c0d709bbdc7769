namespace Mobbi.FireRescue.Tests;

/// <summary>
/// Looks where the fire, the flower or the flag is, and draws the hose around the sleepers to the outlet at that height, until each of
/// the three has had its turn.
/// </summary>
sealed class HoseRound() : Round("FireRescue/Hose")
{
    const int MaxLevels = 8;

    protected override void Play()
    {
        var game = Require<WhoseHoseSceneController>();
        var board = game.game;
        HashSet<IWhoseHoseWinningTarget> watered = [];
        // The first level has no sleepers, and nobody who gets wet.
        for (int level = 0; level < 2 || watered.Count < 3 && level < MaxLevels; level++)
        {
            var won = ListenFor("kids_cheer");
            WaitUntil("the fireman lets the child play", IsReady);
            Wait(.5f);
            var wet = Target()!;
            bool isNew = watered.Add(wet);
            if (isNew)
                Show(wet switch { WhoseHoseFire => "Where is the fire?", WhoseHoseFlower => "Who is thirsty?", _ => "Who wants to spin?" });
            // Now and then it is somebody else who gets wet first.
            bool goesAstray = AnyOf(false, false, true);
            Until("the right one has got its water", won, () =>
            {
                if (!IsReady() || (goesAstray ? AnyOf(board.endBricks) : Goal()) is not { } goal) return;
                goesAstray = false;
                var way = PathTo(board, goal);
                if (way.Count == 0) throw Failure("No way leads to the outlet.");
                DragAlong(way[0], way.Skip(1).Select(static brick => (Target)brick), secondsEach: .12f);
                if (!board.IsComplete) return;
                Wait(wet is WhoseHoseFlower ? 2.8f : .6f);
                if (isNew) Show("Water!");
            });
            Reward("all cheer, and there are fireworks", won);
        }

        bool IsReady() => board.Get<MobbiTouchInput>() is { IsDraggable: true };

        IWhoseHoseWinningTarget? Target() => All<IWhoseHoseWinningTarget>().Find(static target => target.gameObject.IsActiveInHierarchy);

        WhoseHoseBrick? Goal()
        {
            var target = Target();
            return target is null ? null : board.endBricks.Where(static end => end.endPosition != WhoseHoseBrick.Position.Self)
                .MinBy(end => MathF.Abs(end.Transform.Position.Y - target.transform.Position.Y - 1));
        }
    }

    /// <summary>The shortest way for what is still missing of the hose, or for taking it up where it has gone wrong.</summary>
    static List<WhoseHoseBrick> PathTo(WhoseHoseSystem board, WhoseHoseBrick goal)
    {
        // Back to the start first: a child who is lost begins again.
        List<WhoseHoseBrick> back = [.. board.Hose.Reverse()];
        var from = back.Count > 0 ? back[^1] : board.startBrick;
        Dictionary<WhoseHoseBrick, WhoseHoseBrick?> cameFrom = new() { [from] = null };
        Queue<WhoseHoseBrick> edge = new([from]);
        while (edge.TryDequeue(out var brick) && brick != goal)
            foreach (var next in board.brickGrid)
                if (next.IsAdjacentTo(brick) && IsOpen(next) && cameFrom.TryAdd(next, brick)) edge.Enqueue(next);
        List<WhoseHoseBrick> way = [];
        if (!cameFrom.ContainsKey(goal)) return way;
        for (var brick = goal; brick is not null; brick = cameFrom[brick]) way.Insert(0, brick);
        return back.Count > 1 ? [.. back[..^1], .. way] : way;

        bool IsOpen(WhoseHoseBrick brick) => !brick.IsObstacle && (brick == goal || brick.endPosition == WhoseHoseBrick.Position.None);
    }
}
