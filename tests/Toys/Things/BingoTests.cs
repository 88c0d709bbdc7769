using Toybox.Toys.Cards;

namespace Toybox.Toys.Tests.Things;

public class BingoTests
{
    readonly BingoTable table = new();
    readonly PlaySession play;

    public BingoTests() => play = PlaySession.Open(table);

    [Fact]
    public void Bingo_card_has_different_pictures_and_is_full_when_all_are_stamped()
    {
        for (int card = 0; card < 20; card++)
        {
            var pictures = table.card.DealNew(except: 2);
            Assert.Equal(3, pictures.Distinct().Count());
            Assert.DoesNotContain(2, pictures);
            Assert.All(table.card.bingoSquares,
                square => Assert.Equal(square.ItemID, square.options.FindIndex(picture => picture.IsActive)));
            Assert.False(table.card.DabBingoSquare(2));
            foreach (int picture in pictures)
            {
                Assert.False(table.card.TryCelebrateBingo());
                Assert.True(table.card.DabBingoSquare(picture));
                Assert.False(table.card.DabBingoSquare(picture));
            }
            Assert.True(table.card.TryCelebrateBingo());
        }
        play.Wait(1);
        Assert.All(table.card.bingoSquares, square => Assert.Equal(Vector3.One, square.Transform.LocalScale));
    }

    [Fact]
    public void Dealing_throws_if_there_are_too_few_pictures() =>
        Assert.Throws<InvalidOperationException>(() => table.card.DealNew(except: 1, pictureCount: 3));

    sealed class Card : AbstractBingoCard
    {
        public List<int> DealNew(int except, int pictureCount = 5) => DealItems(pictureCount, except);
    }

    sealed class BingoTable : Scene
    {
        public Card card = null!;

        protected override void Build()
        {
            var canvas = Add<UiRoot>();
            canvas.ReferenceSize = new(1280, 720);
            card = canvas.Rect.AddBingoCard<Card>([ParticleArt.Ring, ParticleArt.Glow, ParticleArt.Ring, ParticleArt.Glow,
                ParticleArt.Ring], 3, Palette.Ocean);
        }
    }
}
