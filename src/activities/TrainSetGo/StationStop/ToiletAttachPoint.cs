using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>The seat of the toilet. Whoever comes onto it uses it, whether it was its turn or a child has put it there.</summary>
public class ToiletAttachPoint : TottleAttachPoint_TSG
{
    public Toilet_PSTP toilet = null!;

    /// <summary>Nobody takes lunch there.</summary>
    public override bool CanAttach(IAttachable item) => item is TSG_Tottle tottle && tottle.HasEmptyHands() && base.CanAttach(item);

    /// <summary>The doors swing as if somebody had peeped in.</summary>
    public IEnumerator<Wait> OpenAndCloseQuickly()
    {
        toilet.door.Open();
        yield return Wait.Seconds(.2f);
        toilet.door.Close();
    }

    protected override void OnStarted()
    {
        shouldTriggerSit = true;
        OnItemAttached += HandleItemAttached;
    }

    void HandleItemAttached(IAttachable item, AttachPoint attachPoint)
    {
        toilet.door.Toggle();
        var tottle = (TSG_Tottle)item;
        tottle.SetNeedToPee(false);
        tottle.Do(task => toilet.UseToiletRoutine(task, tottle));
    }
}
