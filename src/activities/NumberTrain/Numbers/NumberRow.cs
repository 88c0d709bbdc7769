namespace Mobbi.NumberTrain;

/// <summary>Row of shuffled number bricks for a round. The numbers are counted aloud when all bricks are on the train.</summary>
sealed class NumberRow(NumbersStation station)
{
    /// <summary>Maximum random rotation of a brick in the row, as the tangent of the angle.</summary>
    const float MaxTurn = .25f;

    /// <summary>Lays out a row of bricks in random order, and deactivates all others.</summary>
    /// <param name="length">Number of bricks in the row.</param>
    public void LayOut(int length)
    {
        var order = ChooseNumberOrder(length);
        for (int i = 0; i < station.numberBricks.Length; i++)
        {
            var brick = station.numberBricks[i];
            brick.StopSnapBackCoroutine();
            brick.Detach();
            bool isUsed = i < length;
            brick.Object.IsActive = isUsed;
            if (!isUsed) continue;
            PlaceInRow(brick, station.GetPositionInRow(i, length));
            brick.SetNumber(order[i] + 1);
        }
    }

    /// <summary>Coroutine that counts the numbers on the train aloud. Each brick hops when its number is called.</summary>
    public IEnumerator<Wait> CountAloud()
    {
        const float ExtraCameraDistance = 2;
        CameraEffects.Instance?.SetCameraOffset(new(0, 0, -ExtraCameraDistance), duration: 1);
        yield return Wait.Seconds(1);
        var countedBricks = station.numberBricks.Where(static brick => brick.IsActiveAndEnabled).OrderBy(static brick => brick.Number);
        foreach (var brick in countedBricks)
        {
            float seconds = brick.SpellOut();
            brick.HopOnSpot();
            yield return Wait.Seconds(seconds);
        }
    }

    static void PlaceInRow(NumberBrick brick, Vector3 position)
    {
        brick.InitPos = position;
        brick.InitialRotation = Angle.LookRotation(new(GameRandom.Range(-MaxTurn, MaxTurn), 0, 1));
        brick.Transform.Position = position;
    }

    // Returns the zero-based numbers for the row of bricks, from left to right.
    static List<int> ChooseNumberOrder(int length)
    {
        List<int> order;
        do
        {
            order = RandomExtension.GetRandomNumbers(length, length, allowRepeat: false);
        }
        while (!NumbersStation.IsNumberSequenceRandomEnough(order));
        return order;
    }
}
