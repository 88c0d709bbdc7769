namespace Mobbi.AmusementPark;

/// <summary>Photographer who visits the scene at intervals, and takes a photo with each tap.</summary>
sealed class AP_Photographer : Photographer
{
    protected override float GreetingSeconds => 1.5f;

    public override bool Fart() => Freak();
}
