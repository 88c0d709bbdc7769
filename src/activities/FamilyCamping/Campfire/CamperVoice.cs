namespace Mobbi.FamilyCamping;

/// <summary>Singing animation of a family member at the campfire, including lip movements.</summary>
sealed class CamperVoice(AC_MobbiHuman singer)
{
    Coroutine? singing;

    public void StartSinging()
    {
        singer.anim.Sing(true);
        singer.Restart(ref singing, MoveMouth());
    }

    public void StopSinging()
    {
        singing?.Stop();
        singer.face.ClearExpressions();
        singer.anim.Sing(false);
    }

    IEnumerator<Wait> MoveMouth()
    {
        while (true)
        {
            Show(HumanExpression.Singing);
            yield return Wait.Seconds(GameRandom.Range(.45f, .5f));
            Show(HumanExpression.Pleased);
            yield return Wait.Seconds(GameRandom.Range(.25f, .3f));
        }
    }

    void Show(Vector3 expression) => singer.face.PushExpression(expression, duration: 1, overwriteAllPrevious: true);
}
