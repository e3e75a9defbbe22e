namespace Velmor.Engine.Desktop.Tests;

public sealed class KeyTests
{
    /// <param name="place">the number of the key in the same place everywhere</param>
    [Theory]
    [InlineData(16, ',', Key.Comma)]   // French, where others have M
    [InlineData(51, 'm', Key.M)]
    [InlineData(20, 'a', Key.A)]
    [InlineData(20, 'й', Key.Q)]   // Russian: the English letter stands on the same key
    public void A_key_is_what_is_printed_on_it(int place, int symbol, Key key) => Assert.Equal(key, KeyCodes.Of(place, symbol));
}
