using Toybox.Toys.Sounds;
using Toybox.Toys.Thoughts;

namespace Mobbi.FoodFun;

/// <summary>Cake delivery sub-scene: a pastel-coloured street in side view, with the cake van.</summary>
sealed class DeliveryScene : FoodFunSubScene
{
    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning;
        LookFrom(new(0, 6.5f, -25), new(0, 3.9f, 0));
        // The depth of the controller is the depth at which the roadside appears.
        var game = AddController<CakeAwayController>(new(0, 0, 4));
        game.audioAsset = AddSounds();
        game.cakeAwayLevelSelect = new(LevelCustomerCount: [1, 2, 3, 4, 5], LevelCakeOptions: [1, 2, 3, 4, 5]);

        var van = DeliveryVan.AddTo(this, game.audioAsset);
        game.cakeAwayVan = van;
        game.cakeAwayLady = VanLoad.AddCakeLady(this, van.Object);
        VanLoad.AddCakesForSale(this, van.Object);
        DeliveryStreet.AddTo(this, van);
        AddRoadside(game);
        game.bubbleGroup = AddThoughtBubble();
        game.orders = DeliveryCakes.AddTemplates(this);
        game.cakeUI = CakeTray.AddTo(this);
        game.customers = DeliveryCustomers.AddTemplates(this);
        AddOrderSheet(game);
    }

    SoundBank AddSounds() => AddSoundscape("ambience_city")
        .WithIds("time_out_prompt")
        .MapLoop(CakeAwayVan.VanLoop, sound: "van_driving_loop")
        .MapLoop(CakeAwayVan.VanIdle, sound: "van_engine_idle_loop", volume: .4f)
        .Map(CakeAwayVan.Chime, sound: "rainbow")
        .Map(CakeAwayVan.Beep, sound: "van_horn")
        .Map(CakeAwayVan.TyreSkid, sound: "tyre_skid")
        .Map(CakeAwayUIController.StarsAppear, sound: "star_appear")
        .Map(CakeAwayUIController.StarPop, sound: "pop")
        .Map(CakeAwayUIController.SheetTransition, sound: "swish")
        .MapSequence(CakeAwayUIController.NewCustomerOrder, FoodSounds.GetNumberedNames("slot", 5))
        .WithIds<CakeAwayController.AudioId>()
        .Map("MenuPanelSound", sound: "panel_appear_gliss")
        .Map("CustomerUnhappy", sound: "vo_customer_unhappy")
        .Map("CakeLadyWoohooSound", sound: "vo_character_mum_woohoo");

    void AddRoadside(CakeAwayController game)
    {
        game.customerCollectionEndPoint = AddMarker("Stop", new(6.6f, .05f, -7.3f));
        var group = Add("Roadside", game.customerCollectionEndPoint.Position);
        group.IsActive = false;
        game.customerCollectionGroup = group.Transform;
        game.spawnPoint = group.AddChild("Customer spawn point", new(-2.2f, 0, 0), new(0, 205, 0)).Transform;
        game.customerCollectionGroupEndPoint = group.AddChild("End", new(7.5f, 0, 0)).Transform;
        Add(Toy.RoundRug(Palette.Honey, Palette.Milk, radius: 1.3f), new(-2.2f, -.06f, 0), parent: group.Transform);
        Add(Toy.Balloons(), new(.4f, 0, 1), scale: .7f, parent: group.Transform).AddTapResponse(sound: "sfx_squeak");
    }

    PictureBubble AddThoughtBubble()
    {
        var bubble = Add("Wish").AddThoughtBubble<PictureBubble>(width: 3.1f, cloudOffset: new(.3f, 2.3f));
        bubble.puffInterval = .3f;
        bubble.lifeTime = 3.6f;
        bubble.puffSound = null;
        bubble.cloudSound = "ThinkBubbleSound";
        return bubble;
    }

    void AddOrderSheet(CakeAwayController game)
    {
        var canvas = AddCanvas("Orders", new(2048, 1152), distance: 12);
        var sheet = canvas.Rect.AddOrderSheet(game.orders[0].OrderSprite);
        game.cakeAwayUIController = sheet;
        sheet.audioAsset = game.audioAsset;
        sheet.collectedStarParticles = Add(ParticleEffect.Sparkles, scale: .6f).Require<ParticleSystem>();
        sheet.collectedStarParticles.PlaysOnStart = false;
        sheet.collectedStarParticles.Rate = 3;
    }
}
