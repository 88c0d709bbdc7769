using Toybox.Toys.Cards;

namespace Toybox.Toys.Tests.Things;

public class BingoTests
{
    readonly BingoTable table = new();
    readonly PlaySession play;

    public BingoTests() => play = PlaySession.Open(table);

    [Fact]
    public void A_card_shows_nobody_twice_and_is_full_when_each_has_a_stamp()
    {
        for (int card = 0; card < 20; card++)
        {
            var looks = table.card.DealNew(except: 2);
            Assert.Equal(3, looks.Distinct().Count());
            Assert.DoesNotContain(2, looks);
            Assert.All(table.card.bingoSquares,
                square => Assert.Equal(square.ItemID, square.options.FindIndex(picture => picture.IsActive)));
            Assert.False(table.card.DabBingoSquare(2));
            foreach (int look in looks)
            {
                Assert.False(table.card.Bingo());
                Assert.True(table.card.DabBingoSquare(look));
                Assert.False(table.card.DabBingoSquare(look));
            }
            Assert.True(table.card.Bingo());
        }
        play.Wait(1);
        Assert.All(table.card.bingoSquares, square => Assert.Equal(Vector3.One, square.Transform.LocalScale));
    }

    [Fact]
    public void Too_few_looks_for_a_card_are_told_in_place_of_a_search_without_end() =>
        Assert.Throws<InvalidOperationException>(() => table.card.DealNew(except: 1, looks: 3));

    sealed class Card : AbstractBingoCard
    {
        public List<int> DealNew(int except, int looks = 5) => Deal(looks, except);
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
