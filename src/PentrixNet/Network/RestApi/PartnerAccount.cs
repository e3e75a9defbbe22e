namespace PentrixNet.Network.RestApi;

/// <summary>An account at a platform that belongs to the signed-in user.</summary>
public sealed class PartnerAccount
{
    public const int kSteamPartner = 12;
    public const int kGameCenterPartner = 11;
    public const int kGooglePlayPartner = 16;

    readonly int partnerId;
    readonly string? partnerUser, token, app_id;
    readonly DateTime? createdAt;

    public PartnerAccount() { }

    public PartnerAccount(int partnerId, string? partnerUser, DateTime? createdAt = null) : this(partnerId, partnerUser, "", "", createdAt) { }

    public PartnerAccount(int partnerId, string? partnerUser, string token, string app_id, DateTime? createdAt = null) =>
        (this.partnerId, this.partnerUser, this.token, this.app_id, this.createdAt) = (partnerId, partnerUser, token, app_id, createdAt);

    /// <summary>The platform's number at the services.</summary>
    public int PartnerId => partnerId;
    /// <summary>Who the user is at the platform.</summary>
    public string? PartnerUser => partnerUser;
    /// <summary>The platform's proof of that; only needed to link the account.</summary>
    public string? Token => token;
    public string? App_Id => app_id;
    public DateTime? CreatedAt => createdAt;

    public override bool Equals(object? other) => other is PartnerAccount account && account.partnerId == partnerId && account.partnerUser == partnerUser;
    public override int GetHashCode() => partnerId ^ (partnerUser?.GetHashCode() ?? 0);
    public override string ToString() => $"Partner({partnerId}, {partnerUser})";
}
