using System.Formats.Asn1;
using System.Security.Cryptography.X509Certificates;

namespace PentrixNet.Network;

/// <summary>Lets a connection pass whose certificates hold a key that is known beforehand. The usual checks have come first.</summary>
public sealed class CertificateVerifier(string[] publicKeys)
{
    public bool isValid { get; private set; }

    /// <summary>Sees to it that the call reaches only a server with one of the known keys. Plain http, which never leaves this machine, has none.</summary>
    internal static CertificateVerifier Watch(HttpCall call, NetworkParameters parameters)
    {
        var verifier = new CertificateVerifier(parameters.RestAPIPinPublicKeys);
        if (Uri.TryCreate(call.Address, UriKind.Absolute, out Uri? server) && server.Scheme == "https")
            call.CheckCertificate = certificates => verifier.IsValid(server, certificates);
        else verifier.isValid = true;
        return verifier;
    }

    public bool IsValid(Uri serverUri, IReadOnlyList<X509Certificate2> certificates) =>
        isValid = certificates.Any(certificate => publicKeys.Contains(TextOf(certificate)));

    /// <summary>The form in which keys are named: "#" and the key's bits in their encoding as hexadecimal digits.</summary>
    public static string TextOf(X509Certificate2 certificate)
    {
        var writer = new AsnWriter(AsnEncodingRules.DER);
        writer.WriteBitString(certificate.PublicKey.EncodedKeyValue.RawData);
        return "#" + Convert.ToHexString(writer.Encode());
    }
}
