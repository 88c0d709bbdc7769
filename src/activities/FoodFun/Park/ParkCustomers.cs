namespace Mobbi.FoodFun;

/// <summary>Creates the visitors of the park, who wait off-screen at first.</summary>
static class ParkCustomers
{
    /// <summary>Scale of the people in the park.</summary>
    const float Size = 1.3f;

    static readonly Appearance[] appearances =
    [
        Characters.Amara, Characters.Leo, Characters.Mei, Characters.Ravi, Characters.Noor, Characters.Grandfather,
        Characters.Layla, Characters.Singh,
    ];

    /// <summary>Returns the customers, adding each one to the scene as the caller enumerates them.</summary>
    public static IEnumerable<PizzaCustomer> AddTo(ParkScene scene) => appearances.Select((appearance, i) =>
    {
        var customer = scene.AddPerson<PizzaCustomer>(appearance, new(9 + .25f * i, 0, -.1f - i % 3 * .3f), yaw: 270);
        customer.Transform.LocalScale = new(Size);
        customer.IsKid = appearance.Age.IsChild;
        customer.eatingParticles = customer.Object.AddCrumbs();
        return customer;
    });
}
