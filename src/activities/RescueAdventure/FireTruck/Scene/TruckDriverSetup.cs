namespace Mobbi.RescueAdventure;

/// <summary>Adds the driver to the cab of the fire engine.</summary>
static class TruckDriverSetup
{
    /// <summary>Adds the driver behind the cab window, facing the player.</summary>
    public static FireTruckDriver AddTruckDriver(this SubScene scene)
    {
        Vector3 position = new(TruckCab.DriverX * scene.ToyScale, (TruckCab.DriverHeight + .35f) * scene.ToyScale, -.15f);
        var person = scene.Add(Toy.Person(Characters.Pibbet), position, yaw: 145, scale: 1.05f);
        person.Require<Animator>().SetBool("IsSitting", true);
        return person.Add<FireTruckDriver>(driver =>
        {
            driver.animator = person.Require<Animator>();
            driver.animator.Controller = RescueAnimators.Driver;
            driver.aSource = person.Add<SoundSource>();
            driver.hiClip = scene.FindSound("vo_character_hello");
            driver.attentionAudio = scene.FindSound("vo_character_calling");
            driver.beepHorn = scene.FindSound("truck_horn_honk");
        });
    }
}
