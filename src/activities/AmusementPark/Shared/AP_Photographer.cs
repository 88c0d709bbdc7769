namespace Mobbi.AmusementPark;

/// <summary>Guest who comes by from time to time and takes a photo at each tap.</summary>
sealed class AP_Photographer : Photographer
{
    protected override float GreetingSeconds => 1.5f;

    public override bool Fart() => Freak();
}
