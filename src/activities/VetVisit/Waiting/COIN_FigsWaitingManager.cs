namespace Mobbi.AtTheVet;

/// <summary>
/// Component that finds a stool or a standing place in the vet's yard for each pet owner. Free stools are offered in turn, so that two
/// owners do not run to the same stool.
/// </summary>
sealed class COIN_FigsWaitingManager : WaitingPlaces
{
    AttachPoint? lastUsedStool;

    protected override AttachPoint? GetFirstAvailableStool()
    {
        var freeStools = StoolAttachPoints.FindAll(static stool => stool.IsAvailable);
        lastUsedStool = freeStools.Find(stool => stool != lastUsedStool) ?? freeStools.FirstOrDefault();
        return lastUsedStool;
    }

    protected override void HandleStoolDetached(AttachPoint stool)
    {
        lastUsedStool = null;
        base.HandleStoolDetached(stool);
    }
}
