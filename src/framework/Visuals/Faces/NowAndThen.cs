namespace Mobbi;

/// <summary>What living things do again and again, but never quite regularly.</summary>
static class NowAndThen
{
    /// <param name="token">Ends it when it is cancelled, or used for another one.</param>
    /// <param name="min">Seconds from one time to the next, at least.</param>
    public static IEnumerator<Wait> Do(RunToken token, float min, float max, Action act)
    {
        var run = token.Next();
        while (true)
        {
            yield return Wait.Seconds(Chance.Between(min, max));
            if (!run.IsNewest) yield break;
            act();
        }
    }
}
