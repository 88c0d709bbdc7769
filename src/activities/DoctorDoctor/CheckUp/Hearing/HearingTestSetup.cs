using Toybox.Toys.Cards;
using Toybox.Toys.Effects;
using static Mobbi.DoctorDoctor.CheckupHearingCard;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the hearing test to the check-up scene.</summary>
static class HearingTestSetup
{
    /// <summary>Adds the hearing test, with a table on which the player matches cards with animals and sounds.</summary>
    public static void AddHearing(this CheckupLayout layout)
    {
        var option = layout.AddOption("Hearing", HearingArt.Ear, HearingArt.Note, new(0xE8DAF7), new(0x78C8F0));
        var controller = option.Add<CheckupHearingController>();
        controller.option = option;
        controller.particles = controller.Require<UiRect>().AddParticleEffect(ParticleEffect.Stars);
        var playArea = option.GetLayer("Play");
        playArea.AddPicture("Meadow", HearingArt.Meadow, CheckupLayout.PanelSize);
        var table = playArea.AddChild("Cards", new(1200, 1536), new(0, -40));
        table.SetScale(.79f);
        controller.cardContainer = table.Add<CardTable>();
        controller.allCardData.Add(new(CardFrontImage: null, CardAnimal.None, CardType.Target));
        foreach (var animal in Enum.GetValues<CardAnimal>()[1..])
        {
            string toyName = animal == CardAnimal.Chicken ? "hen" : animal.ToString();
            controller.allCardData.Add(new(SvgPictures.Render(Toy.Animal(toyName)), animal, CardType.Animal));
            controller.allCardData.Add(new(HearingArt.Note, animal, CardType.Sound));
        }
    }
}
