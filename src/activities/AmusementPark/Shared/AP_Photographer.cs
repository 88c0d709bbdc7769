namespace Mobbi.AmusementPark;

/// <summary>Photographer who visits the scene from time to time, and takes a photo when tapped.</summary>
sealed class AP_Photographer : Photographer
{
    protected override float GreetingSeconds => 1.5f;

    public override bool Fart() => Freak();
}
