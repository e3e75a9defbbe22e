using System.Formats.Asn1;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Velmor.Server;

/// <summary>
/// The certificate that the server signs for itself. No authority vouches for it: a game knows the server by the hash of
/// its public key, which stands in the address that players get.
/// </summary>
static class OwnCertificate
{
    public static byte[] Make()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Velmor server", key, HashAlgorithmName.SHA256);
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddYears(20));
        return certificate.Export(X509ContentType.Pkcs12);
    }

    public static X509Certificate2 Load(byte[] stored) => X509CertificateLoader.LoadPkcs12(stored, null);

    /// <summary>The key in the form in which the account-services kit wants to know it beforehand.</summary>
    public static string PinOf(byte[] stored)
    {
        using var certificate = Load(stored);
        var writer = new AsnWriter(AsnEncodingRules.DER);
        writer.WriteBitString(certificate.PublicKey.EncodedKeyValue.RawData);
        return "#" + Convert.ToHexString(writer.Encode());
    }

    public static string KeyOf(X509Certificate2 certificate) =>
        Convert.ToHexString(SHA256.HashData(certificate.PublicKey.ExportSubjectPublicKeyInfo())).ToLowerInvariant();
}
