using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class HeadMealTests : HeadFixture
{
    [Fact]
    public void Head_without_food_particles_cannot_eat()
    {
        var head = AddHead<TottleHead>();
        head.SetFoodColors(RgbaColour.White, RgbaColour.Black);
        head.TakeBite(3);
        Assert.False(head.CanEat);
    }

    [Fact]
    public void Bite_makes_crumbs_in_the_colours_of_the_food()
    {
        var head = AddHead<TottleHead>();
        var crumbs = headBone.Object.Add<ParticleSystem>(static system =>
        {
            system.PlaysOnStart = false;
            system.Rate = 60;
        });
        head.foodParticles = headBone.Add<FoodParticles>();
        head.SetFoodColors(RgbaColour.White, RgbaColour.Black);
        head.TakeBite(3);
        World.Simulate(.1f);
        Assert.True(head.CanEat);
        Assert.True(crumbs.Count > 0);
        Assert.Equal(3, crumbs.SpeedFactor);
        Assert.Equal((RgbaColour.White, RgbaColour.Black), crumbs.StartColourRange);
    }
}
