namespace Mobbi.FoodFun;

/// <summary>
/// Stars that rise from the order sheet at the end of a round, one per customer. They bob in a wave, then pop one by one.
/// </summary>
sealed class RoundStars(CakeAwayUIController sheet)
{
    // Indices in starCollectables.
    const int LeftStar = 0;
    const int CentreStar = 1;
    const int LeftInnerStar = 3;

    Coroutine? roundEnd;

    /// <summary>Shows the stars for a completed round. The next round starts once they are gone.</summary>
    /// <param name="count">Number of customers in the round.</param>
    public void Begin(int count) => roundEnd = sheet.RunCoroutine(StarCollection(count));

    public void Stop()
    {
        roundEnd?.Stop();
        foreach (var star in sheet.starCollectables) star.Hide();
        sheet.starCollectableBlocker.IsActive = false;
    }

    IEnumerator<Wait> StarCollection(int count)
    {
        sheet.starCollectableBlocker.IsActive = true;
        sheet.audioAsset.Play(CakeAwayUIController.StarsAppear);
        sheet.MaximizeOrder();
        yield return Wait.Seconds(1);
        var stars = sheet.starCollectables.Skip(FindFirstStarOfRow(count)).Take(count).ToList();
        foreach (var (order, star) in sheet.customerOrdersList.Zip(stars))
        {
            order.HideWithSpin();
            star.SpawnStar(star.Transform.PointFromWorld(order.Transform.Position) with { Z = 0 });
            sheet.audioAsset.Play(CakeAwayUIController.StarsAppear);
            yield return Wait.Seconds(.5f);
        }
        sheet.MinimizeOrder();
        roundEnd = sheet.RunCoroutine(StarWave(stars));
    }

    /// <summary>Returns the index of the first star to use for a centred row of stars.</summary>
    /// <param name="count">Number of stars in the row.</param>
    static int FindFirstStarOfRow(int count) => count switch
    {
        1 => CentreStar,
        2 => LeftInnerStar,
        _ => LeftStar,
    };

    IEnumerator<Wait> StarWave(List<StarCollection> stars)
    {
        foreach (var star in stars)
        {
            star.IsWaving = true;
            yield return Wait.Seconds(.4f);
        }
        yield return Wait.Seconds(3.5f);
        foreach (var star in stars) star.IsWaving = false;
        foreach (var star in stars)
        {
            star.RemoveStar();
            sheet.audioAsset.Play(CakeAwayUIController.StarPop);
            yield return Wait.Seconds(.4f);
        }
        yield return Wait.While(() => stars.Exists(static star => star.IsActive));
        sheet.BeginNextRound();
    }
}
