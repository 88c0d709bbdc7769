namespace Mobbi.FoodFun;

/// <summary>Creates the prefabs of the customers waiting for a cake at the roadside.</summary>
static class DeliveryCustomers
{
    static readonly Appearance[] appearances =
    [
        Characters.Amara, Characters.Leo, Characters.Grandfather, Characters.Mei, Characters.Singh, Characters.Postie,
        Characters.Noor, Characters.Firefighter, Characters.Ravi, Characters.Layla,
    ];

    /// <summary>Adds a prefab for each customer.</summary>
    public static CakeAwayCustomer[] AddTemplates(FoodFunSubScene scene) =>
        [.. appearances.Select(appearance => AddTemplate(scene, appearance))];

    static CakeAwayCustomer AddTemplate(FoodFunSubScene scene, Appearance appearance)
    {
        var customer = scene.AddPerson<CakeAwayCustomer>(appearance, default, yaw: 0);
        var body = customer.Object;
        body.IsActive = false;
        body.Transform.LocalScale = new(1.1f);
        customer.floorLevel = .05f;
        customer.HoldCakePoint = body.Require(HoldSockets.BothHands)
            .AddChild("Cake", new(0, .05f, .35f), new(0, 180, 0), scale: .85f).Transform;
        customer.thinkingPoint = body.AddChild("Thoughts", new(0, appearance.Age.IsChild ? 2.9f : 3.2f, 0)).Transform;
        customer.eatingParticles = body.AddCrumbs();
        customer.CustomerSprite = new Portrait(Toy.RoundPerson(appearance)) { CloseUpJoint = Joint.Head }.CreateTexture();
        return customer;
    }
}
