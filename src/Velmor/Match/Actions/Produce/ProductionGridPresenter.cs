namespace Velmor.UI;

/// <summary>Over a hex that can produce: a switch for every unit that works there, and a button that lets them.</summary>
public sealed partial class ProductionGridPresenter : HexSign
{
    public Button produceButton = null!, produceMillButton = null!;
    public PlateSwitch[] toggles = [];
    internal ProducePresenter producePresenter = null!;

    public int WorkingUnitsOnHex { get; private set; }

    /// <summary>Confirms the hex; the mill has its own.</summary>
    public Button ShownButton => produceButton.Object.ActiveSelf ? produceButton : produceMillButton;

    int phoneAmountToProduce;

    /// <summary>The units that are not switched off.</summary>
    public int AmountToProduce => PlatformManager.IsMobile ? phoneAmountToProduce : toggles.Count(toggle => toggle is { IsActive: true, IsOn: true });

    /// <param name="millWorks">the mill of the player works here, too</param>
    public void Show(GameHexPresenter hex, int workingUnits, bool millWorks)
    {
        if (AttachedHex == hex && WorkingUnitsOnHex == workingUnits) return;   // what was switched off stays off
        WorkingUnitsOnHex = workingUnits;
        AttachToHex(hex);
        Sprite? product = SkinPictures.Get(ProductOf(hex.hexType));
        if (PlatformManager.IsMobile)
        {
            phoneSign.Sprite = product;
            KeepAmount(workingUnits);
        }
        else ShowSwitches(workingUnits, product, millWorks);
        EnableMarker(true, 1);
    }

    /// <summary>The sign of what the land gives.</summary>
    public static string ProductOf(HexType land) => land switch
    {
        HexType.tundra => "Oil",
        HexType.mountain => "Metal",
        HexType.farm => "Food",
        HexType.forest => "Wood",
        _ => "Worker",
    };

    /// <summary>Phones: what the slip was told stands on the sign.</summary>
    public void KeepAmount(int amount)
    {
        phoneAmountToProduce = amount;
        phoneAmount.Text = $"{amount}";
    }

    /// <summary>Phones: the slip asks how much is produced here.</summary>
    public void SetChosen(bool chosen) => phonePlate.Rim = chosen ? chosenRim : null;

    public void ClickApprove()
    {
        if (AttachedHex is not { } hex) return;
        if (PlatformManager.IsMobile) producePresenter.OnHexSelectedMobile(hex, WorkingUnitsOnHex);
        else producePresenter.OnHexApproved(hex, AmountToProduce);
    }

    public void TurnOffGrid()
    {
        EnableMarker(false, 1);
        Clear();
    }

    public override void Clear()
    {
        WorkingUnitsOnHex = 0;
        if (PlatformManager.IsMobile) SetChosen(false);
        base.Clear();
    }

    public static void ToogleChangedSFX() => WorldSFXManager.PlaySound(SoundEnum.ProduceSwitch, AudioSourceType.Buttons);

    void ShowSwitches(int workingUnits, Sprite? product, bool millWorks)
    {
        Arrange(workingUnits);
        for (int id = 0; id < toggles.Length; id++)
        {
            toggles[id].Sign.Sprite = product;
            toggles[id].SetWithoutNotify(true);
            toggles[id].Object.SetActive(id < workingUnits);
        }
        produceButton.Object.SetActive(!millWorks);
        produceMillButton.Object.SetActive(millWorks);
        produceButton.Interactable = produceMillButton.Interactable = true;
    }
}
