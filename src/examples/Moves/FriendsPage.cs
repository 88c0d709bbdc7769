namespace Toybox.Examples;

/// <summary>Base class for gallery pages of figure animations. All pages share the same cast of characters.</summary>
abstract class FriendsPage : MovesPage
{
    protected readonly Toy noor = Toy.Person(Characters.Noor);
    protected readonly Toy leo = Toy.Person(Characters.Leo);
    protected readonly Toy ravi = Toy.Person(Characters.Ravi);
    protected readonly Toy tom = Toy.Person(Characters.Tom);
    protected readonly Toy mei = Toy.Person(Characters.Mei);
    protected readonly Toy otto = Toy.Person(Characters.Otto);
    protected readonly Toy amara = Toy.Person(Characters.Amara);

    /// <summary>Switches a figure's animator to the seated state.</summary>
    protected static void Sit(Animator animator) => animator.SetBool("IsSitting", true);
}
