namespace Velmor.Online.Tests.Menus;

/// <summary>Evenings in the menu. They run only when asked for: -explicit only, with SEED and MATCHES in the environment.</summary>
public sealed class MenuEveningTests(ITestOutputHelper output)
{
    [Fact(Explicit = true)]
    public void Everybody_finds_into_the_lobby_on_many_evenings() => ManyEvenings.Pass(output, static seed => MenuEvening.WrongsOf(new MenuEvening(seed)));
}
