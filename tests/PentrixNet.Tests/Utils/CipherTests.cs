/*
 * Checks that encrypted texts can be read back with the same pass phrase only, and that the phrase
 * itself stays stable. The phrase comes from UniqueId, which depends on a stored key and on the
 * program version.
 */
using System.Security.Cryptography;

namespace PentrixNet.Tests;

public sealed class CipherTests
{
    /// <summary>
    /// The empty text and the short one give the same length, 128 characters or 96 bytes in Base64,
    /// because the content is padded to whole blocks. The longer text needs more blocks and comes
    /// to 172.
    /// </summary>
    [Theory]
    [InlineData("", 128)]
    [InlineData("a token", 128)]
    [InlineData("żółw 龍 🐢 exactly 32 bytes", 172)]
    public void A_text_comes_back_with_its_pass_phrase(string text, int length)
    {
        // The lone surrogate has no valid UTF-8 form, so the phrase shows that such a character
        // does not hinder the way back.
        string phrase = UniqueId.Shuffle("some pass phrase \ud800 with half a letter", 5);
        string first = StringCipher.Encrypt(text, phrase), second = StringCipher.Encrypt(text, phrase);
        // Equal input gives different output, so each result has to carry its own random part for
        // Decrypt to use.
        Assert.NotEqual(first, second);
        Assert.Equal(length, first.Length);
        Assert.Equal(text, StringCipher.Decrypt(first, phrase));
        Assert.Equal(text, StringCipher.Decrypt(second, phrase));
    }

    [Fact]
    public void Foreign_and_damaged_texts_are_refused()
    {
        string token = StringCipher.Encrypt("token", "mine");
        // The cuts leave 40 and 120 characters, still whole groups of four, so Base64 accepts them
        // and the refusal has to come from a later step.
        foreach (string damaged in (string[])["", "no base 64!", token[..40], token[..^8]])
            Assert.Throws<CryptographicException>(() => StringCipher.Decrypt(damaged, "mine"));
        // One wrong key in 256 finds an ending that looks right.
        for (int i = 0; i < 1000; i++) Assert.Throws<CryptographicException>(() => StringCipher.Decrypt(token, $"other {i}"));
    }

    [Fact]
    public void The_pass_phrase_lasts_as_long_as_the_version()
    {
        using var app = new TestApp();
        KeyValueStore.Instance = new PlayerPrefsKeyValueStore();
        string phrase = UniqueId.GetUniqueId();
        Assert.Equal(63, phrase.Length);
        Assert.Equal(63, Prefs.GetText("key").Length);
        Assert.Equal(phrase, UniqueId.GetUniqueId());

        // The stored key stays as it is here; the changed version alone must give another phrase.
        Device.ProgramVersion += "1";
        Assert.NotEqual(phrase, UniqueId.GetUniqueId());

        Prefs.Delete("key");
        Assert.NotEqual(phrase, UniqueId.GetUniqueId());
    }

    /// <summary>Whatever is stored on the players' devices was mixed by exactly this order.</summary>
    [Fact]
    public void Stored_texts_are_still_read() => Assert.Equal("最攀h搀c戀晡\u0001", UniqueId.Shuffle("abcdefgh", 42));
}
