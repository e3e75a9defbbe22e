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

    public static string KeyOf(X509Certificate2 certificate) =>
        Convert.ToHexString(SHA256.HashData(certificate.PublicKey.ExportSubjectPublicKeyInfo())).ToLowerInvariant();
}
