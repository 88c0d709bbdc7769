namespace Mobbi.FamilyCamping;

/// <summary>Runs the swimming place, where the family only needs to be reminded to wave.</summary>
public sealed class SwinController : CampingController<SwinController>
{
    public SwimCharacter[] swimmingCharacters = [];
    public float riverHeight;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        HandleTimeOut();
    }

    public override void HandleTimeOut()
    {
        foreach (var figure in swimmingCharacters)
            if (Chance.Happens(.8f)) After(Chance.Range(0, 1.25f), () => Greet(figure));
    }

    void Greet(SwimCharacter figure)
    {
        if (!figure.IsIdle()) return;
        figure.WaveAt(MainCamera.Transform);
        // From so far away a hand alone is easily missed.
        figure.Transform.Wobble();
    }
}
