namespace Toybox.Examples;

/// <summary>Base class for gallery pages with animations of small figures. All pages show the same characters.</summary>
abstract class FriendsPage : MovesPage
{
    protected readonly Toy noor = Toy.Person(Characters.Noor);
    protected readonly Toy leo = Toy.Person(Characters.Leo);
    protected readonly Toy ravi = Toy.Person(Characters.Ravi);
    protected readonly Toy tom = Toy.Person(Characters.Tom);
    protected readonly Toy mei = Toy.Person(Characters.Mei);
    protected readonly Toy otto = Toy.Person(Characters.Otto);
    protected readonly Toy amara = Toy.Person(Characters.Amara);

    /// <summary>Configures an animator for animations of seated figures.</summary>
    protected static void Sit(Animator animator) => animator.SetBool("IsSitting", true);
}
