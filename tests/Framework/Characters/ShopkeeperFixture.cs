/*
 * Puts a Shopkeeper with a Walker, hands and a face mark into a fresh FlatTestScene for each
 * derived test, and opens inherited members of ComplexCharacter to it.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a character with pathfinding: a shopkeeper who walks around obstacles.</summary>
public abstract class ShopkeeperFixture
{
    protected sealed class Shopkeeper : ComplexCharacter
    {
        public new Station? destinationStation => base.destinationStation;

        public Walker Agent => navMeshAgent!;

        public void StartOtherTask() => taskGeneration.StartNew();
    }

    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    protected readonly Shopkeeper keeper;

    /// <summary>
    /// The initializer of play runs before this constructor body, so the scene is open when the
    /// keeper is added.
    /// </summary>
    protected ShopkeeperFixture() => keeper = TestCharacters.Add<Shopkeeper>("Keeper", configure: keeper =>
    {
        keeper.Object.Add<Walker>();
        keeper.ItemHoldParent = keeper.Object.AddChild("Hands", new(0, .7f, .4f), new(0, 40, 0)).Transform;
        keeper.faceExpressionTracker = keeper.Object.AddChild("Mark").Transform;
    });
}
