namespace Mobbi.RescueAdventure;

/// <summary>Chequered flag texture for the end of the fire engine's progress bar.</summary>
static class FinishFlag
{
    public static readonly Texture Picture = Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>
          <rect x='16' y='8' width='9' height='88' rx='4' fill='#c98a4e'/>
          <rect x='22' y='10' width='66' height='46' rx='5' fill='#fffaee' stroke='#25305c' stroke-width='4'/>
          {string.Concat(from x in Enumerable.Range(0, 4) from y in Enumerable.Range(0, 3) where (x + y) % 2 == 0
              select $"<rect x='{24 + 15.5 * x}' y='{12 + 14 * y}' width='15.5' height='14' fill='#25305c'/>")}
        </svg>
        """, width: 128, height: 128);
}
