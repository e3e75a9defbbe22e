/*
 * Builds the rating window and changes its look, while the other half of the class decides what
 * happens. The template makes a form with a row of stars, a message field and two buttons, and
 * leaves it hidden until RatePanelEnable shows it. The same form serves two pages, the stars and
 * the written feedback, and ShowPage switches between them.
 */
namespace Velmor.UI;

public sealed partial class RateGamePanel
{
    const int Stars = 5;

    /// <summary>
    /// The position in the list is the value of the star, which ShowStars relies on.
    /// </summary>
    readonly List<(Button Button, Image Picture)> stars = [];
    readonly Sprite? starImage = SkinPictures.Get("StarUnlocked"), starShadow = SkinPictures.Get("StarLocked");
    Form form = null!;
    SceneObject rateGamePanel = null!, starsPanel = null!;
    InputField mailTextInputField = null!;
    Button rateButton = null!;

    public static readonly Template<RateGamePanel> Template = new(parent =>
    {
        SceneObject place = Skin.Group(parent, "Rating");
        var panel = place.Add<RateGamePanel>();
        Form form = panel.form = Skin.Form(place, "RateGame", "MainMenu/LeaveFeedback");
        panel.rateGamePanel = form.Object;
        panel.starsPanel = Skin.Row(form.Window, "Stars", 6, Alignment.MiddleCenter);
        for (int i = 0; i < Stars; i++) panel.AddStar(i);
        panel.mailTextInputField = form.AddMessageField("Feedback", "Rating/WhatIsMissing", longest: 4000, height: 120);
        // The main button starts with an empty action; RatePanelEnable and RateButtonClicked give
        // it the real ones, step by step.
        form.AddFoot("Common/Close", panel.ExitButton, "MainMenu/Rate", static () => { });
        panel.rateButton = form.MainButton;
        // The form is hidden, not the object that carries the panel.
        form.Object.SetActive(false);
        return panel;
    });

    void AddStar(int value)
    {
        Image picture = Skin.Picture(starsPanel, $"Star{value}").Sized(44, 44);
        picture.Sprite = starShadow;
        var button = picture.Object.Add<Button>();
        button.Click.Bind(() => ChooseStarsAmount(value));
        stars.Add((button, picture));
    }

    void ShowStars()
    {
        // Values count from 0, so a choice of 2 lights stars 0, 1 and 2, which makes three.
        for (int i = 0; i < stars.Count; i++) stars[i].Picture.Sprite = i <= starsAmount ? starImage : starShadow;
    }

    /// <summary>The rating is given; all that is left is to close the window.</summary>
    void LockStars()
    {
        foreach ((Button button, _) in stars) button.Interactable = false;
    }

    /// <summary>The stars, or the field for what is missing.</summary>
    void ShowPage(bool stars)
    {
        form.Title.Term = stars ? "MainMenu/LeaveFeedback" : "MainMenu/HelpUs";
        rateButton.Label.Term = stars ? "MainMenu/Rate" : "MainMenu/Send";
        starsPanel.SetActive(stars);
        mailTextInputField.Object.SetActive(!stars);
    }
}
