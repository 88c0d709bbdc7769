using System.Reflection;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class CharactersTests
{
    [Fact]
    public void List_contains_all_characters()
    {
        var properties = typeof(Characters).GetProperties(BindingFlags.Public | BindingFlags.Static)
            .Where(static property => property.PropertyType == typeof(Appearance));

        Assert.Equal(properties.Select(static property => property.Name).Order(),
            Characters.All.Select(static appearance => appearance.Name).Order());
        Assert.All(Characters.Children, appearance => Assert.True(appearance.Age.IsChild));
        Assert.All(Characters.GrownUps, appearance => Assert.False(appearance.Age.IsChild));
    }

    [Fact]
    public void Character_keeps_its_traits_in_the_clothes_of_another()
    {
        var singh = Characters.Singh.DressedAs(Characters.Firefighter);

        Assert.Equal(Characters.Singh.SkinColour, singh.SkinColour);
        Assert.Equal(Characters.Singh.Hair, singh.Hair);
        Assert.Equal(Characters.Singh.Beard, singh.Beard);
        Assert.Equal(Characters.Firefighter.Hat, singh.Hat);
        Assert.Equal(Characters.Firefighter.Garment, singh.Garment);
        Assert.Equal(Characters.Firefighter.ClothColour, singh.ClothColour);
    }

    [Fact]
    public void Random_characters_differ_but_are_the_same_for_the_same_seed()
    {
        string[] characters = PickRandomCharacters(seed: 7);

        Assert.Equal(characters, PickRandomCharacters(seed: 7));
        Assert.True(characters.Distinct().Count() > 6);

        static string[] PickRandomCharacters(int seed)
        {
            World.Start(seed);
            return [.. Enumerable.Range(0, 12)
                .Select(static _ => Characters.RandomPerson().Name + Characters.RandomDressedAs(Characters.Doctor).SkinColour)];
        }
    }
}
