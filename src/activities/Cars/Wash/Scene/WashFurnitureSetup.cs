using Toybox.Toys.Household;
using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Extension methods that add the furniture of the car wash: a cabinet with a drawer, a radio and a flag.</summary>
static class WashFurnitureSetup
{
    public static void AddCabinet(this Scene scene)
    {
        var cabinet = scene.Add(WashFurniture.Cabinet, new(-3.6f, 0, 4.4f));
        var drawer = cabinet.AddChild("Drawer", new(0, .95f, CarWashDrawer.Shut));
        drawer.Add<ModelRenderer>().Model = WashFurniture.Drawer;
        var bubbles = cabinet.AddChild("Bubbles", new(0, 1.2f, -1)).Add<GameObjectParticleBurstEmitter>();
        bubbles.particlePrefab = SoapBubble.Prefab.Instantiate(isActive: false);
        bubbles.emissionDelay = .08f;
        cabinet.Add<CarWashDrawer>(component =>
        {
            component.drawer = drawer.Transform;
            component.bubbleEmitter = bubbles;
        });
    }

    public static CarWashRadio AddRadio(this Scene scene)
    {
        var radio = scene.Add(Toy.Radio(Palette.Lagoon), new(-3.6f, 1.7f, 4.3f), scale: .8f);
        var animator = radio.GetOrAdd<Animator>();
        animator.Controller = Radios.Controller;
        return radio.Add<CarWashRadio>(component =>
        {
            component.anim = animator;
            component.musicalNotes = Radios.Notes.Instantiate(radio.Transform, new(0, .9f, -.3f)).Require<ParticleSystem>();
            component.music = radio.Add<SoundSource>();
            component.music.Clip = WashSounds.RadioMusic;
            component.music.Loops = true;
        });
    }

    public static void AddFlag(this Scene scene, CarWashController controller)
    {
        var flag = scene.Add(Toy.Flag(Palette.Lagoon, Palette.Milk, Palette.Blossom), new(7.1f, 5.3f, 4.9f), scale: .9f);
        flag.Add<CarWashFlag>().controller = controller;
    }
}
