using AudioId = Mobbi.FoodFun.PizzaParkController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>Controls how a park customer eats a pizza.</summary>
sealed class PizzaMeal(PizzaCustomer customer, Pizza pizza)
{
    const float BiteSeconds = 2.5f;

    static PizzaParkController Park => PizzaParkController.Instance!;

    /// <summary>Coroutine that makes the customer take a bite.</summary>
    /// <param name="eatEntireThing">Whether this bite finishes the pizza, even if there are several servings left.</param>
    public IEnumerator<Wait> TakeBite(bool eatEntireThing)
    {
        var task = customer.StartBite();
        customer.eatingParticles?.SetColors(PizzaCustomer.PizzaParticleSkinColor, PizzaCustomer.PizzaParticlePulpColor);
        customer.animator.SetTrigger("Eat");
        Park.PlayAudio(AudioId.Character_Munch);
        yield return Wait.Seconds(BiteSeconds);
        if (!task.IsCurrent) yield break;
        customer.EndBite();
        if (customer.HeldPizza != pizza) yield break;
        pizza.servings--;
        if (pizza.servings > 0 && !eatEntireThing) Park.PlayAudio(AudioId.Character_Tasty);
        else FinishPizza();
    }

    void FinishPizza()
    {
        Park.PlayAudio(AudioId.Character_Burp);
        customer.FinishPizza();
        customer.LookAtCamera(3);
    }
}
