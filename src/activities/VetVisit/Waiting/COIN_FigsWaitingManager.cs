namespace Mobbi.AtTheVet;

/// <summary>Offers the stools in turn, so that two who come together do not race for one.</summary>
sealed class COIN_FigsWaitingManager : WaitingPlaces
{
    AttachPoint? lastUsedStool;

    protected override AttachPoint? GetFirstAvailableStool()
    {
        var free = StoolAttachPoints.FindAll(static stool => stool.IsAvailable);
        return lastUsedStool = free.Find(stool => stool != lastUsedStool) ?? free.FirstOrDefault();
    }

    protected override void HandleStoolDetached(AttachPoint stool)
    {
        lastUsedStool = null;
        base.HandleStoolDetached(stool);
    }
}
