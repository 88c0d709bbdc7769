using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>Seat of the toilet. A figure on it uses the toilet, no matter whether it was its turn or the player has put it there.</summary>
public class ToiletAttachPoint : TottleAttachPoint_TSG
{
    public Toilet_PSTP toilet = null!;

    /// <summary>Returns whether a figure can sit down. It must not hold food or drinks.</summary>
    public override bool CanAttach(IAttachable item) => item is TSG_Tottle tottle && tottle.HasEmptyHands() && base.CanAttach(item);

    /// <summary>Opens the doors and closes them again at once.</summary>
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
