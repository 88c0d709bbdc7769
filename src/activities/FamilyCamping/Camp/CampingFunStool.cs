namespace Mobbi.FamilyCamping;

/// <summary>Stool at the camp. Characters can sit on it after it has been unpacked.</summary>
public sealed class CampingFunStool : RoofLoad
{
    public BaseSnapPeg stoolPeg = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        stoolPeg.SetAvailable(false);
    }

    protected override void HandleLanded()
    {
        stoolPeg.SetAvailable(true);
        Transform.PunchRotation(new(0, 0, -8), seconds: .5f, elasticity: .5f);
        Sound.RaiseEvent(CampingFunController.AudioId.StoolWobble, Transform);
    }
}
